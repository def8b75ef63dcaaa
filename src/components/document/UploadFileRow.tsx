import { observer } from 'mobx-react';
import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { KIVScope } from '@/config/enums/account';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { LineRow } from '../form/rows/LineRow';
import { RowButton } from '../form/rows/RowButton';
import { FadeModal } from '../modal/FadeModal';
import { FileUpload } from '../photo/FileUpload';
import { chooseDocument, type EnclosureResult } from '../picker/enclosures';
import { DocViewUtil } from './DocViewUtil';

export interface UploadFileRowProps extends Partial<EnclosureResult> {
  label?: string;
  labelWidth?: number;
  isStar?: boolean;
  placeholder?: string;
  editable?: boolean;
  /** Told of every upload and removal; both texts are empty after a removal. */
  callBack?: (result: EnclosureResult) => unknown;
}

const NOTHING: EnclosureResult = { propertyEnclosureName: '', propertyEnclosure: '' };

/** The file of the row. The owner brings another one, but only the row itself takes it away. */
function useEnclosure({ propertyEnclosureName = '', propertyEnclosure = '' }: Partial<EnclosureResult>) {
  const [given, setGiven] = useState({ propertyEnclosureName, propertyEnclosure });
  const [held, hold] = useState(given);
  if (given.propertyEnclosureName !== propertyEnclosureName || given.propertyEnclosure !== propertyEnclosure) {
    const next = { propertyEnclosureName, propertyEnclosure };
    setGiven(next);
    if (propertyEnclosureName || !held.propertyEnclosure) hold(next);
  }
  return [held, hold] as const;
}

/** A row for one PDF or Word document. */
export function UploadFileRow({
  label,
  labelWidth,
  isStar,
  placeholder,
  editable = true,
  ...props
}: UploadFileRowProps) {
  const [{ propertyEnclosureName, propertyEnclosure }, hold] = useEnclosure(props);
  const [upload, setUpload] = useState<FileUpload>();
  const tell = (enclosure: EnclosureResult) => {
    hold(enclosure);
    props.callBack?.(enclosure);
  };
  const choose = async () => {
    const file = await chooseDocument();
    if (!file) return;
    const sending = new FileUpload(file, { photoScope: KIVScope.Enclosure });
    setUpload(sending);
    const id = await sending.send();
    setUpload(undefined);
    if (id) tell({ propertyEnclosureName: file.name, propertyEnclosure: id });
  };
  const change = propertyEnclosure ? (
    <OnceTouch aria-label={text('source.ord_633')} onPress={() => tell(NOTHING)} style={styles.clear}>
      <Image source={Images.common.icon_clear} style={styles.cross} />
    </OnceTouch>
  ) : (
    <RowButton text={text('components.upl_208')} onPress={choose} />
  );
  return (
    <View style={styles.row}>
      <LineRow
        row={{
          rowType: 'uploadFileRow',
          label: label ?? text('components.upl_45'),
          labelWidth,
          isStar,
          endView: editable && change,
        }}
      >
        {propertyEnclosure ? (
          <OnceTouch
            role="link"
            style={styles.file}
            onPress={() => DocViewUtil.openDoc({ fileId: propertyEnclosure, fileName: propertyEnclosureName })}
          >
            <Text style={styles.name}>{propertyEnclosureName || text('commons.doc_48')}</Text>
          </OnceTouch>
        ) : (
          <Text style={styles.placeholder}>{placeholder ?? text('components.upl_46')}</Text>
        )}
      </LineRow>
      <FadeModal visible={!!upload}>{upload && <Progress upload={upload} />}</FadeModal>
    </View>
  );
}

/** Nothing else can be touched until the document has arrived. */
const Progress = observer(function Progress({ upload }: { upload: FileUpload }) {
  const percent = Math.round(upload.progress * 100);
  return (
    <View role="progressbar" aria-valuenow={percent} style={styles.panel}>
      <Text style={styles.state}>{`${text('appLogisticsHint:toast.uploading')} ${percent}%`}</Text>
      <View style={styles.way}>
        <View style={[styles.gone, { width: `${percent}%` }]} />
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  row: { borderBottomWidth: 1, borderColor: Colors.line, backgroundColor: Colors.card },
  file: { flex: 1, minHeight: 44, justifyContent: 'center', paddingVertical: 8 },
  name: { fontSize: 15, lineHeight: 21, color: Colors.theme },
  placeholder: { flex: 1, paddingVertical: 8, fontSize: 13, lineHeight: 18, color: Colors.faintText },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  cross: { width: 20, height: 20 },
  panel: { width: 240, gap: 12, padding: 20, borderRadius: 12, backgroundColor: Colors.card },
  state: { fontSize: 15, color: Colors.text, textAlign: 'center' },
  way: { height: 4, borderRadius: 2, backgroundColor: Colors.line, overflow: 'hidden' },
  gone: { height: 4, backgroundColor: Colors.theme },
});
