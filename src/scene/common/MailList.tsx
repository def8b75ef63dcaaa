import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { NavBar } from '@/components/NavBar';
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

const fetchEntries = async ({ successCallback }: PageRequest<ContactEntry>) =>
  successCallback(entriesOf(await readContacts().catch(() => [])));

/** Lets the user choose a telephone number of the phone's contacts. */
export class MailList extends BaseScreen<MailListProps> {
  private choose(entry: ContactEntry) {
    if (!Regular.contactPhone(plainPhone(entry.phoneNumbers[0]?.number))) return;
    this.props.itemClick(entry);
    this.close();
  }

  private renderRow = ({ item }: { item: ContactEntry }) => (
    <RowCard hasArrow onPress={() => this.choose(item)}>
      <Text numberOfLines={1} style={rowTexts.name}>
        {item.familyName}
        {item.givenName}
      </Text>
      <Text style={rowTexts.note}>{item.phoneNumbers[0]?.number}</Text>
    </RowCard>
  );

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('message.mai_147')} />

        <CommonList onFetch={fetchEntries} renderItem={this.renderRow} />
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
});
