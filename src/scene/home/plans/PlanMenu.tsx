/*
 * Combines a drop-down menu of ways with a two-tab switch for progress. The way comes from the
 * parent through `curWay`, while this component only remembers which menu is open. TopMenu reports
 * an opened menu, FilterContent then shows its entries, and a pick closes the menu before it goes
 * to the parent.
 */
import { useRef, useState } from 'react';
import { useAppEvent } from '@/components/hooks';
import { FilterContent, TopMenu, type TopMenuHandle } from '@/components/list/FilterHeader';
import { TabSwitchHeader } from '@/components/list/TabSwitchHeader';
import { SourceOrderTabs, type SourceOrderImplementWay } from '@/config/enums/plans';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent } from '@/platform/AppEventBus';
import type { PlanMenuEntry } from '@/stores/account/planMenu';

interface PlanMenuProps {
  ways: readonly PlanMenuEntry[];
  curWay: SourceOrderImplementWay;
  onSelectMenu: (way: SourceOrderImplementWay) => void;
  onCheckTab: (tab: SourceOrderTabs) => void;
}

/** The head of the plan list in the first look. Its open menu covers what it stands in. */
export function PlanMenu({ ways, curWay, onSelectMenu, onCheckTab }: PlanMenuProps) {
  const topMenu = useRef<TopMenuHandle<PlanMenuEntry>>(null);
  // The index of the open menu; null, not 0, means closed, since 0 is the first menu.
  const [openMenu, setOpenMenu] = useState<number | null>(null);
  // It is -1 when no entry has the current way.
  const selectedIndex = ways.findIndex(({ value }) => value === curWay);
  const config = [{ selectedIndex, data: ways }];

  // The state hides the content and the handle closes the header, so both steps are needed to keep
  // them in line.
  const closeTopMenu = () => {
    setOpenMenu(null);
    topMenu.current?.close();
  };
  useAppEvent(AppEvent.tabChange, closeTopMenu);

  return (
    <>
      <TopMenu key={curWay} ref={topMenu} config={config} onTabSelect={setOpenMenu} />
      <TabSwitchHeader
        tabs={[text('source.ord_66'), text('source.ord_66_1')]}
        onChangeTab={(index) => onCheckTab(index === 0 ? SourceOrderTabs.Underway : SourceOrderTabs.Ended)}
      />
      <FilterContent
        visible={openMenu !== null}
        data={config}
        selectedIndex={openMenu}
        subselected={[selectedIndex]}
        onSelect={(_menu, _index, { value }) => {
          // Closes first, while the current TopMenu is still mounted: a new way changes its `key`
          // and replaces it.
          closeTopMenu();
          onSelectMenu(value);
        }}
        onClose={closeTopMenu}
      />
    </>
  );
}
