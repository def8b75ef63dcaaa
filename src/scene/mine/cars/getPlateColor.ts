import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';

const colours = [
  { word: 'mine.car_8', picture: 'plate_blue', bgColor: '#FFF' },
  { word: 'mine.car_10', picture: 'plate_yellow', bgColor: '#FF9900' },
  { word: 'mine.car_13', picture: 'plate_green', bgColor: '#66FF00' },
  { word: 'mine.car_16', picture: 'plate_blue', bgColor: '#000000' },
] as const;

/** The picture and the colour of a plate, by the name of its colour. */
export function getPlateColor(color: string | null | undefined) {
  const { picture = 'plate_blue', bgColor = '#6699FF' } = colours.find(({ word }) => color?.includes(text(word))) ?? {};
  return { img: Images.car[picture], bgColor };
}
