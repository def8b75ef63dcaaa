import { observer } from 'mobx-react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { AgreementTemplateTypeEnums } from '@/config/enums/agreements';
import { isValueOf } from '@/config/enums/isValueOf';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';

export interface AgreementRowProps {
  TypeId?: string;
  /** The bill whose filled contract is shown; without it the template is. */
  billCode?: string;
  /** Shows the template even so. */
  isBudding?: boolean;
  /** What is agreed to. Its owner keeps it as "AgreenId" once the agreement has been read. */
  id?: string;
  title?: string;
  /** Whether the box is ticked, for an owner that holds it. */
  value?: boolean;
  /** Receives whether the box is ticked. */
  clickAgreenMentBack?: (isAgreed: boolean) => void;
  viewAgreenMentBack?: () => void;
  readAgreen?: () => void;
  /** Runs when the user comes back from the agreement. */
  backCallBack?: () => void;
  rowStytle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A box to tick, and the agreement that it is about. Some platforms want it opened first. */
export const AgreementRow = observer(function AgreementRow({
  TypeId,
  billCode,
  isBudding = false,
  id,
  title = text('components.agr_45'),
  value,
  clickAgreenMentBack,
  viewAgreenMentBack,
  readAgreen,
  backCallBack,
  rowStytle,
  testID,
}: AgreementRowProps) {
  const [isRead, setRead] = useState(false);
  const [isTicked, setTicked] = useState(false);
  const isAgreed = value ?? isTicked;
  const isOnScreen = useRef(false);
  const name = text('components.agr_56');

  const recall = useEffectEvent(async () => {
    const read = await StorageUtil.getStringData(StorageKeys.AgreenId).catch(() => '');
    if (id && read === id) setRead(true);
  });
  useEffect(() => {
    isOnScreen.current = true;
    void recall();
    return () => {
      isOnScreen.current = false;
    };
  }, []);

  const agree = () => {
    const mustRead = BusinessSettingStore.storeObj.isForceReadAgreement || !isSure('settings');
    if (mustRead && !isRead) {
      Toast.info(text('appLogisticsHint:toast.pleasereadthecontract'));
      return;
    }
    setTicked(!isAgreed);
    clickAgreenMentBack?.(!isAgreed);
  };

  /** The contract as it is filled in for the bill; nothing when there is only the template. */
  const fetchContract = async (): Promise<string | undefined> => {
    if (!billCode || isBudding || !isValueOf(AgreementTemplateTypeEnums, TypeId)) return undefined;
    const contract = await whileWaiting(
      BillReview.getAgreementService().previewAgreementBySysCode(TypeId, billCode, false),
    );
    return contract?.isFake ? undefined : contract?.fileBase64Str;
  };

  const open = async () => {
    const contract = await fetchContract();
    if (!isOnScreen.current) return;
    setRead(true);
    viewAgreenMentBack?.();
    readAgreen?.();
    if (contract) {
      Actions.open('DocumentPDF', {
        title: name,
        url: `data:application/pdf;base64,${contract}`,
        callBack: backCallBack,
      });
    } else {
      Actions.open('ComAgreement', { TypeId, agreenMent: true, callBack: backCallBack });
    }
  };

  return (
    <View style={[styles.row, rowStytle]}>
      <OnceTouch
        role="checkbox"
        aria-checked={isAgreed}
        aria-label={title + name}
        onceTouchTime={0}
        activeOpacity={0.7}
        hitSlop={{ left: 16 }}
        testID={testID}
        style={styles.box}
        onPress={agree}
      >
        <Image
          source={isAgreed ? Images.common.icon_check_selected : Images.common.icon_check_normal}
          style={styles.tick}
        />
        <Text style={styles.title}>{title}</Text>
      </OnceTouch>
      <OnceTouch role="link" hitSlop={{ right: 16 }} style={styles.link} onPress={open}>
        <Text style={styles.name}>{name}</Text>
      </OnceTouch>
    </View>
  );
});

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  tick: { width: 16, height: 16, marginRight: 6 },
  title: { fontSize: 13, color: Colors.faintText },
  link: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  name: { fontSize: 13, color: Colors.theme },
});
