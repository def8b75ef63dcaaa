import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';

const THEME = '#FFA632';
const TINT = '#FFF9F3';
const GREY = '#E1E1E1';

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
  cardButtonAuxiliary: { ...card, backgroundColor: '#FFF', borderWidth: 1, borderColor: '#CCCCCC' },
  minButtonMain: { ...small, backgroundColor: THEME },
  minButtonAuxiliary: { ...small, backgroundColor: '#FFF', borderWidth: 1, borderColor: THEME },

  maxMainText: { color: '#FFF', fontSize: 15, fontWeight: '500' },
  maxAuxiliaryText: { color: THEME, fontSize: 15, fontWeight: '500' },
  minMainText: { color: '#FFF', fontSize: 12 },
  minDisabledText: { color: '#999', fontSize: 12 },
  minAuxiliaryText: { color: THEME, fontSize: 12 },
  minAuxiliaryBlackText: { color: '#666', fontSize: 12 },
});
