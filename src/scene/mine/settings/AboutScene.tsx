/*
 * Shows the logo, the app's version, the platform's version and a card with the operator's contact
 * details. The values are read from the settings helpers while rendering, and each contact goes
 * through `contact`, which turns it into a row for `MenuCard`.
 */
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { text } from '@/i18n/TranslateFactory';
import { buildSettings } from '@/platform/buildSettings';
import { Colors } from '@/platform/colors';
import { MenuCard } from '../../account/MenuCard';

/**
 * An empty value hides the row, so the card lists only the contacts that are configured. The value
 * is passed as an element and not as a string to make it selectable for copying.
 */
const contact = (labelText: string, value: string) => ({
  labelText,
  showRow: !!value,
  showRightIcon: false,
  statusText: (
    <Text selectable style={styles.value}>
      {value}
    </Text>
  ),
});

/** The versions of app and platform, and how the operator is reached. */
export const AboutScene = observer(() => (
  <View>
    <NavBar title={text('mine.ind_20')} />
    <View style={styles.head}>
      <Image source={Images.newbroker.about_me_logo} resizeMode="contain" style={styles.logo} />
      <Text style={styles.version}>{`APP${text('mine.ind_24')}:${buildSettings.currentVersion}`}</Text>
      <Text style={styles.version}>{`${text('mine.ind_25')}:${SysConfigUtils.getSysVersion()}`}</Text>
    </View>
    <MenuCard
      cellData={[
        contact(text('mine.ind_35'), GetAppInfoUtils.getWeixin()),
        contact(text('mine.ind_36'), GetAppInfoUtils.getCompanyEmail()),
        contact(text('mine.ind_37'), GetAppInfoUtils.getCompanyAddress()),
      ]}
    />
  </View>
));

/**
 * Declared below its users, which works because they read it only when rendering, after the module
 * has loaded.
 */
const styles = StylesUtil.create({
  head: { alignItems: 'center', paddingTop: 40, paddingBottom: 20, gap: 4 },
  logo: { width: 50, height: 50, marginBottom: 10 },
  version: { fontSize: 13, color: Colors.dimText },
  value: { flexShrink: 1, paddingVertical: 12, fontSize: 13, color: Colors.dimText, textAlign: 'right' },
});
