import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

const THEME = Colors.theme;
const TINT = Colors.tint;
const GREY = Colors.edge;

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const wide = { ...centred, height: 48 } as const;
const card = { ...centred, minWidth: 80, height: 32, paddingHorizontal: 12, borderRadius: 16 } as const;
const small = { ...centred, minWidth: 50, height: 24, paddingHorizontal: 8, borderRadius: 12 } as const;

/** The looks of buttons and of their texts. */
export const ButtonStyles = StylesUtil.create({
  oneFlexMain: { ...wide, flex: 1, backgroundColor: THEME },
  oneFlexAuxiliary: { ...wide, flex: 1, backgroundColor: TINT },
  oneButtonMain: { ...wide, width: '100%', backgroundColor: THEME },
  oneButtonAuxiliary: { ...wide, width: '100%', backgroundColor: GREY },
  oneCircularButtonMain: { ...wide, marginHorizontal: '5%', borderRadius: 8, backgroundColor: THEME },
  oneCircularAuxiliary: { ...wide, marginHorizontal: '5%', borderRadius: 8, backgroundColor: GREY },
  twoButtonMain: { ...wide, width: '50%', backgroundColor: THEME },
  twoButtonAuxiliary: { ...wide, width: '50%', backgroundColor: TINT },
  threeButtonMain: { ...wide, width: 120, backgroundColor: THEME },
  threeButtonAuxiliary: { ...wide, width: 120, backgroundColor: TINT },
  cardButtonMain: { ...card, backgroundColor: THEME },
  cardButtonDisabled: { ...card, backgroundColor: GREY },
  cardButtonAuxiliary: { ...card, backgroundColor: Colors.card, borderWidth: 1, borderColor: Colors.edge },
  minButtonMain: { ...small, backgroundColor: THEME },
  minButtonAuxiliary: { ...small, backgroundColor: Colors.card, borderWidth: 1, borderColor: THEME },

  maxMainText: { color: Colors.white, fontSize: 15, fontWeight: '500' },
  maxAuxiliaryText: { color: THEME, fontSize: 15, fontWeight: '500' },
  minMainText: { color: Colors.white, fontSize: 12 },
  minDisabledText: { color: Colors.faintText, fontSize: 12 },
  minAuxiliaryText: { color: THEME, fontSize: 12 },
  minAuxiliaryBlackText: { color: Colors.dimText, fontSize: 12 },
});
