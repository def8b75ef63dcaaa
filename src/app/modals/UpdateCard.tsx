import type { ReactNode } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { FlexButton } from '@/components/buttons/FlexButton';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

interface UpdateCardProps {
  version?: string;
  /** What the new version brings. */
  description?: string;
  /** Stands between the description and the buttons. */
  children?: ReactNode;
  /** The update is under way: there is nothing to choose. */
  isRunning?: boolean;
  onUpdate: () => unknown;
  /** Absent when the user can't do without the update. */
  onRefuse?: () => void;
}

/** Offers a newer version of the app. */
export function UpdateCard({ version, description, children, isRunning, onUpdate, onRefuse }: UpdateCardProps) {
  return (
    <>
      <View style={styles.card}>
        <Image source={Images.common.updaye_header} resizeMode="cover" style={styles.header} />
        <Text role="heading" style={styles.title}>
          {text('components.cod_31')} {version}
        </Text>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
          <Text style={styles.description}>{description}</Text>
        </ScrollView>
        {children}
        {isRunning ? (
          <Text role="status" style={styles.notice}>
            {`${text('components.cod_35')},${text('components.cod_35_1')}...`}
          </Text>
        ) : (
          <View style={styles.buttons}>
            {onRefuse && <FlexButton text={text('components.cod_43')} buttonStyle={styles.button} onClick={onRefuse} />}
            <FlexButton type="main" text={text('components.cod_39')} buttonStyle={styles.button} onClick={onUpdate} />
          </View>
        )}
      </View>
      {onRefuse && (
        <OnceTouch aria-label={text('components.ban_275')} style={styles.close} onPress={onRefuse}>
          <Image source={Images.common.close_line} resizeMode="contain" style={styles.closeIcon} />
        </OnceTouch>
      )}
    </>
  );
}

const styles = StylesUtil.create({
  card: { width: 300, maxHeight: '80%', borderRadius: 16, backgroundColor: Colors.card, overflow: 'hidden' },
  header: { width: '100%', height: 140 },
  title: {
    marginTop: 20,
    paddingHorizontal: 20,
    fontSize: 18,
    fontWeight: '600',
    color: Colors.text,
    textAlign: 'center',
  },
  scroll: { flexGrow: 0, flexShrink: 1, marginTop: 8 },
  body: { paddingHorizontal: 24, paddingVertical: 4 },
  description: { fontSize: 14, lineHeight: 22, color: Colors.dimText },
  notice: { lineHeight: 48, marginVertical: 16, fontSize: 14, color: Colors.dimText, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingVertical: 16 },
  button: { borderRadius: 24 },
  close: { width: 48, height: 48, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: 32, height: 32 },
});
