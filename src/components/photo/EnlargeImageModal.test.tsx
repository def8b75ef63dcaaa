import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Image, Text } from 'react-native';
import { Overlays } from '@/platform/overlays';
import { FadeModal } from '../modal/FadeModal';
import { ModalLayer } from '../modal/ModalLayer';
import { EnlargeImageModal, type EnlargeImageHandle } from './EnlargeImageModal';

const pictures = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source as { uri: string });

test('the viewer shows the picture that it was given last', () => {
  const viewer = createRef<EnlargeImageHandle>();
  render(
    <ModalLayer>
      <EnlargeImageModal ref={viewer} />
    </ModalLayer>,
  );
  act(() => viewer.current!.setEnlargeImgUrl('http://a'));
  act(() => viewer.current!.setEnlargeImgUrl('http://b'));
  expect(Overlays.shown).toHaveLength(1);
  expect(pictures().at(-1)).toEqual({ uri: 'http://b' });
  act(() => viewer.current!.setImageModalVisible(false));
  expect(Overlays.shown).toHaveLength(0);
});

test('a fading modal follows its owner and leaves the back key to it', () => {
  const onRequestClose = jest.fn();
  const draw = (text: string, visible: boolean, onClose?: () => void) => (
    <ModalLayer>
      <FadeModal visible={visible} onRequestClose={onClose}>
        <Text>{text}</Text>
      </FadeModal>
    </ModalLayer>
  );
  render(draw('一', true));
  act(() => Overlays.top?.onDismiss?.('back'));
  screen.rerender(draw('二', true, onRequestClose));
  screen.getByText('二');
  act(() => Overlays.top?.onDismiss?.('beside'));
  expect(onRequestClose).not.toHaveBeenCalled();
  act(() => Overlays.top?.onDismiss?.('back'));
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  screen.rerender(draw('二', false));
  expect(Overlays.shown).toHaveLength(0);
});
