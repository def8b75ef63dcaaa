import { action, observable } from 'mobx';
import { Regular } from '@/config/rules/Regular';
import { RegularUtils, type TypedValue } from '@/config/rules/RegularUtils';
import { DefaultFieldSettings } from '@/config/settings/DefaultFieldSettings';
import { withFields } from '@/config/settings/settingReadings';
import { text } from '@/i18n/TranslateFactory';
import { take } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { FieldSetting, FieldSettingGroup, FieldSettingItem } from '@/services/bill/setting';
import { BillReview } from '@/services/facades';
import { fieldGroups, type AttachmentListName, type FieldName } from './fieldGroups';

/** Empty until a list has named the field. It is replaced, never changed. */
export type HeldSetting = Readonly<Partial<FieldSetting>>;

const nothingApplied = Object.fromEntries(
  fieldGroups.flatMap(({ map, attachments }) => [
    ...Object.values(map).map((field) => [field, {}]),
    ...(attachments ? [[attachments, undefined]] : []),
  ]),
) as Record<FieldName, HeldSetting> & Record<AttachmentListName, readonly FieldSetting[] | undefined>;

/** What is damaged is skipped, so that the rest of a list still counts. */
const entriesOf = <Entry>(list: readonly Entry[] | null | undefined): readonly Entry[] =>
  Array.isArray(list) ? list.filter(Boolean) : [];

const fieldsOf = (items?: readonly FieldSettingItem[]) => entriesOf(items).flatMap(({ fields }) => entriesOf(fields));

const builtIn = new Map(DefaultFieldSettings.flatMap(({ items }) => fieldsOf(items)).map((one) => [one.name, one]));

/** A rule that is no pattern, or that could hang the phone, gives way to the built-in one. */
function withSoundRule(field: FieldSetting): FieldSetting {
  const { checkRule, checkMessage } = builtIn.get(field.name) ?? {};
  const isSound = !field.checkRule || field.checkRule === checkRule || RegularUtils.isSound(field.checkRule);
  return isSound ? field : { ...field, checkRule, checkMessage };
}

/**
 * Which fields the forms of certification, fleet, units and plans ask for, and what may be typed into them.
 * Each field's setting is a member: `AuthFieldSettingStore.IDNo.isRequired`.
 */
class FieldSettings extends withFields(nothingApplied) {
  /** The platform's ways of pricing. */
  @observable accessor isAutoDenominated = false;
  @observable accessor isFixedPrice = false;
  /** The platform has an agreement that takes the place of a car owner's statement. */
  @observable accessor isExistDirverStatement = false;

  private loads = 0;

  /** Takes these groups, or asks the server for its own. What an open form shows stays until the answer is there. */
  async getServerConfig(groups?: readonly FieldSettingGroup[] | null) {
    if (groups) {
      this.refreshData(groups);
      return true;
    }
    const load = ++this.loads;
    if (load === 1) this.refreshData(DefaultFieldSettings);
    const hasCome = await take(
      BillReview.getSettingService().getSettingFields(),
      // Of the groups that its list lacks it asks for no documents.
      (answer) => this.refreshData([...DefaultFieldSettings, ...(answer ? fieldGroups : []), ...entriesOf(answer)]),
    );
    if (!hasCome && load === this.loads) this.refreshData(DefaultFieldSettings);
    return hasCome;
  }

  /** What the list doesn't name stays as it is. */
  @action refreshData(groups: readonly FieldSettingGroup[]): void {
    for (const group of entriesOf(groups)) {
      const { name, items, itemsCustom } = group;
      const known = fieldGroups.find((group) => group.name === name);
      if (!known) continue;
      // Only the server knows which documents it asks for. Until it has told, a form keeps those that its record has.
      if (known.attachments && !DefaultFieldSettings.includes(group))
        this[known.attachments] = entriesOf(itemsCustom?.[0]?.fields);
      const members = new Map<string | undefined, FieldName>(Object.entries(known.map));
      for (const field of fieldsOf(items)) {
        const member = members.get(field.name);
        if (member) this[member] = { ...withSoundRule(field) };
      }
    }
  }

  /** The server insists on the field: forms ask for it until the settings are loaded again. */
  @action require(name: FieldName): void {
    this[name] = { ...this[name], isRequired: true };
  }

  /** What the user reads of a value that breaks the field's rule. An optional field may be hidden, so it is named. */
  faultOf({ checkRule, checkMessage, isRequired, friendlyName }: HeldSetting, value: TypedValue): string | undefined {
    if (!checkRule || RegularUtils.verifyDataReg(value, checkRule)) return undefined;
    const message = checkMessage || text('stores.fie_1');
    const isNamed = !friendlyName || message.includes(friendlyName) || (isRequired && checkMessage);
    return isNamed ? message : `${friendlyName}:${message}`;
  }

  /** Whether the value meets the field's rule; if not, the user has been told. */
  check(field: HeldSetting | undefined, value: TypedValue): boolean {
    const fault = field && this.faultOf(field, value);
    if (fault) Toast.plain(fault);
    return !fault;
  }

  /** Judges a contact's phone number while it is typed: digits, and the whole rule once it is complete. */
  getInputIngPhoneRegExp(): ((typed: string) => boolean) | undefined {
    const { checkRule } = this.PhoneNumber;
    if (!checkRule) return undefined;
    return (typed) =>
      typed.length === this.PhoneNumber.maxLength
        ? RegularUtils.verifyDataReg(typed, checkRule)
        : typed !== '' && Regular.checkInt(typed);
  }
}

export const AuthFieldSettingStore = new FieldSettings();
