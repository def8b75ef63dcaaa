/*
 * Lays out one unit of a list as a card: a picture, a tagged name with notes under it, and
 * whatever controls the caller passes as children. The small helpers build the parts of a face,
 * and a list turns its row into such a face and spreads it into the card. The card keeps no state;
 * selection and presses come from outside.
 */
import type { ReactNode } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { IS_ONE_ELEMENT, OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { TaggedName } from '@/components/TaggedName';
import { CommonUtil } from '@/config/CommonUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { getImageUrl, ImageFileType } from '@/services/files';

/** How a car, a driver, a ship or an owner is shown in a list. */
export interface UnitFace {
  /**
   * A required source, so a face must bring its own fallback, as `avatarOf` does when the head
   * picture is null, undefined or an empty string.
   */
  readonly picture: ImageSourcePropType;
  /** The picture is a person's. */
  readonly isRound?: boolean;
  readonly name: string | undefined;
  /** A badge beside the name. */
  readonly tag?: string;
  /** `UnitNote`s and `UnitPhone`s, under the name. */
  readonly notes?: ReactNode;
}

/** The `picture` of a driver. */
export const avatarOf = (headPicture?: string | null): Pick<UnitFace, 'picture' | 'isRound'> => ({
  picture: headPicture ? { uri: getImageUrl(ImageFileType.Normal, headPicture, 'source') } : Images.icon_my_defautp,
  isRound: true,
});

/** Nothing, without a text. */
export const UnitNote = ({ children, color = Colors.dimText }: { children?: string | false | null; color?: string }) =>
  children ? <Text style={[styles.note, { color }]}>{children}</Text> : null;

/** A tap dials it. */
export const UnitPhone = ({ phone }: { phone: string | undefined }) =>
  phone ? (
    <OnceTouch role="link" style={styles.phone} onPress={() => void CommonUtil.nativeCall(phone)}>
      <UnitNote color={Colors.theme}>{phone}</UnitNote>
    </OnceTouch>
  ) : null;

interface UnitCardProps extends UnitFace {
  isSelected?: boolean;
  onPress?: () => unknown;
  /** The controls at its right end. */
  children?: ReactNode;
}

/**
 * A round picture is cropped to fill its circle, as a face can lose its edges; any other is fitted
 * whole into the 40 by 40 box, so that no part of it is cut off.
 */
export function UnitCard({ picture, isRound, name, tag, notes, isSelected, onPress, children }: UnitCardProps) {
  // Built once for both forms of the card, so that a card with a press and one without look the
  // same.
  const content = (
    <>
      <Image
        source={picture}
        resizeMode={isRound ? 'cover' : 'contain'}
        style={[styles.picture, isRound && styles.round]}
      />
      <View style={styles.facts}>
        <TaggedName name={name} tag={tag} />
        {notes}
      </View>
      {children}
    </>
  );
  const look = [styles.card, isSelected && styles.selected];
  // Without onPress the card is a plain View, so that it gives no feedback to a touch and is not
  // announced as a link. Buttons among its children still work.
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <OnceTouch accessible={IS_ONE_ELEMENT} accessibilityRole="link" activeOpacity={0.8} style={look} onPress={onPress}>
      {content}
    </OnceTouch>
  );
}

/**
 * The phone's padding of 13 enlarges its touch area, and the margin of -13 takes the same height
 * back from the layout: a line of 18 can be touched over 18 + 2 × 13 = 44, yet the notes stay as
 * close as without it. The radius of 20 is half the picture's 40, which makes it a circle.
 */
const styles = StylesUtil.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 68,
    marginTop: 8,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
  selected: { backgroundColor: Colors.tint },
  picture: { width: 40, height: 40 },
  round: { borderRadius: 20 },
  facts: { flex: 1, alignItems: 'flex-start', gap: 3, paddingLeft: 12, paddingRight: 4, paddingVertical: 12 },
  note: { fontSize: 13, lineHeight: 18 },
  phone: { marginVertical: -13, paddingVertical: 13 },
});
