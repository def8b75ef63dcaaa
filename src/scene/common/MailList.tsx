import { Image, Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { plainPhone } from '@/config/rules/plainPhone';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { readContacts, type ContactEntry } from '@/platform/contacts';

interface MailListProps {
  /** Receives the contact with the number as the phone has it. */
  itemClick(entry: ContactEntry): unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    MailList: MailListProps;
  }
}

/** A person stands once for each of their numbers. */
const entriesOf = (contacts: readonly ContactEntry[]): readonly ContactEntry[] =>
  contacts.flatMap(({ familyName, givenName, phoneNumbers }) =>
    phoneNumbers.map((phone) => ({ familyName, givenName, phoneNumbers: [phone] })),
  );

const fetchEntries = async ({ successCallback }: PageRequest<ContactEntry>) => {
  const entries = entriesOf(await readContacts().catch(() => []));
  successCallback(entries, entries.length + 1);
};

/** Lets the user choose a telephone number of the phone's contacts. */
export class MailList extends BaseScreen<MailListProps> {
  private choose(entry: ContactEntry) {
    if (!Regular.contactPhone(plainPhone(entry.phoneNumbers[0]?.number))) return;
    this.props.itemClick(entry);
    this.close();
  }

  private renderRow = ({ item }: { item: ContactEntry }) => (
    <OnceTouch style={styles.row} onPress={() => this.choose(item)}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {item.familyName}
          {item.givenName}
        </Text>
        <Text style={styles.number}>{item.phoneNumbers[0]?.number}</Text>
      </View>
      <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
    </OnceTouch>
  );

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('message.mai_147')} />
        <Gap />
        <CommonList onFetch={fetchEntries} renderItem={this.renderRow} separator={Gap} />
      </View>
    );
  }
}

const Gap = () => <View style={styles.gap} />;

const styles = StylesUtil.create({
  screen: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 65,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: '#FFF',
  },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16, color: '#333' },
  number: { fontSize: 13, color: '#666' },
  arrow: { width: 16, height: 16 },
  gap: { height: 5 },
});
