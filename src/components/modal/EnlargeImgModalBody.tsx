/*
 * Fills the screen with a picture on black and hands the viewer the function that hides the modal.
 */
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import type { ModalBodyProps } from './ModalConfig';
import { PictureViewer } from './PictureViewer';

/** One picture on the whole screen; a tap closes it. */
export function EnlargeImgModalBody({ defaultConfig: { modalData }, hideModal }: ModalBodyProps) {
  // A string is taken as an address and wrapped as `uri`. Anything else passes through unchecked,
  // so the caller must supply a valid image source.
  const source = typeof modalData === 'string' ? { uri: modalData } : (modalData as ImageSourcePropType);
  return (
    <View style={styles.screen}>
      <PictureViewer source={source} onTap={hideModal} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { width: '100%', height: '100%', backgroundColor: '#000' } });
