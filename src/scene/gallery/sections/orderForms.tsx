import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AgreementRow } from '@/components/AgreementRow';
import { CommonButton } from '@/components/buttons/CommonButton';
import { CommonRow } from '@/components/form/CommonRow';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

const press = (kind?: unknown) => Toast.plain(String(kind));
const send = { requestPromise: () => new Promise((resolve) => setTimeout(resolve, 1500)) };
const containers = [
  { containerName: '40尺高柜', number: 2 },
  { containerName: '', number: '' },
];

/** What the forms of orders have besides common rows. */
export const orderForms: GallerySection = {
  title: '下单',
  render: () => (
    <View style={styles.section}>
      <CommonRow isShowRoundedCorners array={[{ rowType: 'container', name: 'new' }]} />
      <CommonRow isShowRoundedCorners array={[{ rowType: 'container', name: 'old', selectItem: containers }]} />
      <CommonRow
        isShowRoundedCorners
        array={[{ rowType: 'container', name: 'locked', selectItem: containers, editable: false }]}
      />
      <AgreementRow />
      <AgreementRow title="接单前请阅读" />
      <View style={styles.bar}>
        <CommonButton text="驳回" onClick={press} extra="驳回" showLine />
        <CommonButton text="不可用" type="disabled" onClick={press} />
        <CommonButton text="通过" type="main" {...send} />
      </View>
      <CommonButton buttonType="SureButton" {...send} />
      <CommonButton buttonType="StateButton" text="立即提现" onClick={press} />
      <View style={styles.bar}>
        <CommonButton buttonType="CardsButton" text="拒绝" onClick={press} />
        <CommonButton buttonType="CardsButton" text="已接单" type="disabled" onClick={press} />
        <CommonButton
          buttonType="CardsButton"
          text="接单"
          type="main"
          confirmModalConfig={{ content: '确认接单？' }}
          {...send}
        />
      </View>
    </View>
  ),
};

const styles = StylesUtil.create({ section: { gap: 12 }, bar: { flexDirection: 'row' } });
