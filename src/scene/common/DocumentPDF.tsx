import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from 'kiv-app-basic-module/LoadingSpinner';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { PageFailed } from '@/components/PageFailed';
import { Colors } from '@/platform/colors';
import { PdfPages } from '@/platform/PdfPages';

interface DocumentPDFProps {
  title?: string;
  /** A web address, or a data URL that holds the document. */
  url: string;
  /** Runs when the user has left the document, whichever way. */
  callBack?(): unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    DocumentPDF: DocumentPDFProps;
  }
}

/** Shows a PDF document. */
export class DocumentPDF extends BaseScreen<DocumentPDFProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  override clearData() {
    this.props.callBack?.();
  }

  private fail = () => this.setState({ hasFailed: true });
  private retry = () => this.setState({ hasFailed: false });

  override renderView() {
    const { title, url } = this.props;
    return (
      <View style={styles.screen}>
        <NavBar title={title} />
        {this.state.hasFailed ? (
          <PageFailed onRetry={this.retry} />
        ) : (
          <PdfPages url={url} onFail={this.fail}>
            <LoadingSpinner />
          </PdfPages>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.card } });
