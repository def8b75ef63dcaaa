import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { downloadPDF } from '@/services/files';
import { DocViewUtil } from '../document/DocViewUtil';
import type { Absent, InfoRow } from './cardFields';
import { InfoCard } from './InfoCard';
import { InfoLink, InfoRows } from './InfoRows';

interface DeliveryInfoCardProps {
  source: readonly InfoRow[] | Absent;
  title?: string;
  isHideHeader?: boolean;
  /** The number of the document whose electronic contract can be downloaded. */
  sysCode?: string;
}

/** Names of attachments come with %uXXXX and %XX in place of their characters. */
const decoded = (name: string) =>
  name.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide?: string, narrow?: string) =>
    String.fromCharCode(parseInt(wide ?? narrow ?? '', 16)),
  );

function linkOf({ title, value }: InfoRow) {
  if (!value) return undefined;
  if (typeof value !== 'object') return { name: text('components.del_62') + title, target: String(value) };
  return value.agEnclosureName && value.url ? { name: decoded(value.agEnclosureName), target: value.url } : undefined;
}

const openContract = (target: string) =>
  target.includes('http')
    ? Actions.open('CommonWebPage', { url: target, title: text('components.del_43'), showRightBtn: false })
    : DocViewUtil.openDoc({ fileId: target });

/** The card of titles and values. A contract among them is a link. */
export function DeliveryInfoCard({ source, title, isHideHeader, sysCode = '' }: DeliveryInfoCardProps) {
  if (!source?.length) return null;
  const contract = (row: InfoRow) => {
    const link = row.isContract && linkOf(row);
    return (
      link && (
        <View style={styles.links}>
          <InfoLink name={link.name} onPress={() => openContract(link.target)} />
          {typeof row.value !== 'object' && (
            <InfoLink name={text('components.del_95')} onPress={() => downloadPDF(sysCode)} />
          )}
        </View>
      )
    );
  };
  return (
    <InfoCard title={isHideHeader ? undefined : title || text('components.del_35')}>
      <InfoRows rows={source.filter((row) => !row.isContract || linkOf(row))} renderValue={contract} />
    </InfoCard>
  );
}

const styles = StylesUtil.create({ links: { flexDirection: 'row', gap: 20 } });
