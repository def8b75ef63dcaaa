import { observer } from 'mobx-react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { NetWorkStore } from '@/network/NetWorkStore';
import { AppBasicModule } from './AppBasicModule';
import { BasicModuleImages } from './BasicModuleImages';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';

export enum DefaultEnum {
  No_Network,
  No_Data,
  /** The caller's own picture, texts and button. */
  CUSTROM,
}

export interface DefaultConfig {
  readonly type?: DefaultEnum;
  readonly image?: ImageSourcePropType;
  readonly title?: string;
  readonly content?: string;
  readonly buttonText?: string;
  readonly onClick?: () => unknown;
}

function noticeOf(config: DefaultConfig): DefaultConfig {
  const { networkConnectionFailed, checkYourNetwork, noDataYet } = AppBasicModule.appData;
  if (NetWorkStore.isConnected) {
    if (config.type === DefaultEnum.CUSTROM) return config;
    if (config.type === DefaultEnum.No_Data) return { image: BasicModuleImages.default.no_data, title: noDataYet };
  }
  return { image: BasicModuleImages.default.no_network, title: networkConnectionFailed, content: checkYourNetwork };
}

/** What stands in place of an empty list; without a connection it says so, whatever it was asked to say. */
export const DefaultView = observer(function DefaultView({ defaultConfig = {} }: { defaultConfig?: DefaultConfig }) {
  const { image, title, content, buttonText, onClick } = noticeOf(defaultConfig);
  return (
    <View style={styles.notice}>
      {image ? <Image source={image} resizeMode="contain" style={styles.image} /> : <View style={styles.image} />}
      <Text style={styles.title}>{title}</Text>
      {!!content && <Text style={styles.content}>{content}</Text>}
      {!!buttonText && (
        <OnceTouch style={styles.button} onPress={onClick}>
          <Text style={styles.buttonText}>{buttonText}</Text>
        </OnceTouch>
      )}
    </View>
  );
});

const styles = StylesUtil.create({
  notice: { width: '100%', alignItems: 'center', justifyContent: 'center', paddingVertical: 48, paddingHorizontal: 32 },
  image: { width: 130, height: 130 },
  title: { marginTop: 4, fontSize: 15, color: '#333', textAlign: 'center' },
  content: { marginTop: 8, fontSize: 13, lineHeight: 19, color: '#999', textAlign: 'center' },
  button: {
    marginTop: 24,
    minWidth: 132,
    minHeight: 44,
    borderRadius: 22,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFA632',
  },
  buttonText: { fontSize: 15, fontWeight: '500', color: '#FFF' },
});
