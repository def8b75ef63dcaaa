/*
 * Loads an announcement by its id and shows its title, its HTML text and its attached files. The
 * text is wrapped with a policy and basic styles before it goes to an inert web view. The file
 * names are fetched separately once the record is drawn, so a slow or failed answer leaves the
 * text readable. A press on a file opens either the enlarged picture or the document viewer.
 */
import { useEffect, useState } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { DocViewUtil } from '@/components/document/DocViewUtil';
import { enlarge } from '@/components/modal/Modals';
import { RecordScreen } from '@/components/RecordScreen';
import { CommonWebView } from '@/components/web/CommonWebView';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { FileInfo } from '@/services/auth/file';
import type { AnnouncementDetail } from '@/services/auth/newsCement';
import { AuthApi } from '@/services/facades';
import { getImageUrl, ImageFileType } from '@/services/files';

interface RealTimeDetailsProps {
  readonly id: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    RealTimeDetails: RealTimeDetailsProps;
  }
}

/**
 * Compared with the suffix in lower case, so entries here must be lower case and have no dot.
 */
const PICTURES = ['jpg', 'jpeg', 'png'];

/** The text comes from outside: no script of it runs. Its own styles come later, and hold. */
const HEAD = `<meta http-equiv="Content-Security-Policy" content="script-src 'none'">
<style>body { font: 15px/1.7 system-ui, sans-serif; color: #333 } img { max-width: 100% }</style>`;
/**
 * Joined on behind the content, so it follows any viewport tag that the content brings along. HEAD
 * goes in front after the renaming is done, which is why its own http-equiv survives.
 */
const VIEWPORT = '<meta name="viewport" content="width=device-width, initial-scale=1.0">';

/** Nor does it give orders in a server's place, such as to leave for another page. */
const pageOf = (content: string) => HEAD + content.replace(/http-equiv/gi, 'data-equiv') + VIEWPORT;

/** An announcement of the platform, with its files. */
export class RealTimeDetails extends RecordScreen<RealTimeDetailsProps, AnnouncementDetail> {
  /**
   * Uses the id from the props; the record it yields is what renderRecord draws.
   */
  protected override load() {
    return AuthApi.getNewsCementService().getGeneralNewsDetail(this.props.id);
  }

  protected override navigation() {
    return { title: text('message.rea_74') };
  }

  /**
   * The web view fills the height left over. The files have a scroll area of their own, at most
   * 160 high, so a long list can't crowd out the text.
   */
  protected override renderRecord(details: AnnouncementDetail) {
    return (
      <>
        <View style={styles.header}>
          <Image source={Images.mine.real_time_select} style={styles.icon} />
          <View style={styles.lines}>
            <Text style={styles.title}>{details.title}</Text>
            <Text style={styles.time}>{details.pushTime}</Text>
          </View>
        </View>
        <View style={styles.body}>
          <CommonWebView html={pageOf(details.content ?? '')} isInert showTitleBar={false} />
        </View>
        <ScrollView style={styles.files} contentContainerStyle={styles.fileList}>
          <Text style={styles.label}>{text('message.rea_90')}</Text>
          <Files ids={details.attachmentInfos} />
        </ScrollView>
      </>
    );
  }
}

/**
 * A file without a suffix counts as a document. "PNG" becomes "png" and is enlarged, while "pdf"
 * goes to the viewer with its suffix unchanged.
 */
function openFile({ id, suffix = '' }: FileInfo) {
  if (!PICTURES.includes(suffix.toLowerCase())) return DocViewUtil.openDoc({ fileId: id, suffix });
  enlarge(getImageUrl(ImageFileType.Normal, id));
}

/** The text doesn't wait for their names. */
function Files({ ids }: { ids?: string[] }) {
  // Empty until the names arrive, and it stays empty if the request fails. Only the label above is
  // then seen.
  const [files, setFiles] = useState<readonly FileInfo[]>([]);
  useEffect(() => {
    // Without ids there is nothing to ask for, so no request is sent.
    if (!ids?.length) return;
    AuthApi.getFileServiceProxyService()
      .getFileSuffix(ids)
      .then(
        (named) => Array.isArray(named) && setFiles(named),
        () => {},
      );
  }, [ids]);
  // The press hands over the whole file record, as openFile needs both id and suffix.
  return files.map((file) => (
    <OnceTouch key={file.id} role="link" style={styles.file} onPress={() => openFile(file)}>
      <Text style={styles.name}>{file.name}</Text>
    </OnceTouch>
  ));
}

const styles = StylesUtil.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, backgroundColor: Colors.card },
  icon: { width: 36, height: 36 },
  lines: { flex: 1, gap: 4 },
  title: { fontSize: 17, lineHeight: 24, fontWeight: '600', color: Colors.text },
  time: { fontSize: 12, color: Colors.faintText },
  body: { flex: 1, paddingHorizontal: 8, backgroundColor: Colors.card },
  files: { flexGrow: 0, maxHeight: 160, borderTopWidth: 1, borderColor: Colors.line, backgroundColor: Colors.card },
  fileList: { paddingHorizontal: 16, paddingVertical: 8 },
  label: { fontSize: 14, lineHeight: 28, color: Colors.dimText },
  file: { minHeight: 44, justifyContent: 'center' },
  name: { fontSize: 14, color: '#3E7BFA' },
});
