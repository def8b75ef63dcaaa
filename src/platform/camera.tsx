import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';

export interface CameraHandle {
  /** Resolves with the address of the picture on the device. */
  takePicture(): Promise<string>;
}

interface CameraPreviewProps {
  ref: Ref<CameraHandle>;
  isLit: boolean;
  onReady: () => void;
  /** There is no camera, or another app holds it. */
  onFail: () => void;
}

/** What the back camera sees, as large as the frame around it. */
export function CameraPreview({ ref, isLit, onReady, onFail }: CameraPreviewProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    // Whoever shrinks the picture turns it upright; here the phone would need the memory for all of it.
    takePicture: async () => (await camera.current!.takePictureAsync({ skipProcessing: true })).uri,
  }));
  return (
    <CameraView
      ref={camera}
      facing="back"
      // As the photo: what is framed is what is taken.
      ratio="4:3"
      enableTorch={isLit}
      onCameraReady={onReady}
      onMountError={onFail}
      style={StyleSheet.absoluteFill}
    />
  );
}
