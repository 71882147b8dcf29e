/*
 * Draws one expert as a card with portrait, presence, origin, rating, specializations and the
 * buttons for profile and invite. Wording that needs a decision comes from the helpers in
 * `cardTexts`, and presses go out with the expert's id. The card is memoized with a comparison of
 * its own that looks at the id and the `invited` flag alone. While both stay the same, a mounted
 * card keeps its earlier texts, picture and callbacks, even if the list brings new ones.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { Portrait } from '../../ui/Portrait';
import { Tag } from '../../ui/Tag';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { ProviderSummary } from '../records';
import { chipsOf, placeOf, presenceOf } from './cardTexts';

interface Props {
  provider: ProviderSummary;
  /** In place of a picture of the expert. */
  img: string;
  /**
   * A new function passed here or as `view` does not draw the card anew, so a press may still call
   * an earlier one. Both must therefore keep working when they are old, and not rely on values
   * that change while the card stays.
   */
  invite: (id: number) => void;
  view: (id: number) => void;
}

/**
 * Hundreds of them stand in a list that is read again and again: only what the client has done draws a
 * card anew.
 */
export const ProviderCard = memo(
  ({ provider, img, invite, view }: Props) => {
    // `img` is left out on purpose of the names taken from `provider`: it already stands for the
    // prop with the substitute picture, and the expert's own is read as `provider.img`.
    const { id, name, degree, location, ratings, numOfRatings, invited } = provider;
    // Reckoned against the clock at the moment of drawing. The text and the dot do not move on by
    // themselves while the card stays mounted.
    const presence = presenceOf(provider);
    return (
      <Card style={styles.card}>
        <View style={styles.head}>
          <View style={styles.picture}>
            <Portrait uri={provider.img} otherwise={img} size={72} />
            <View style={[styles.dot, { backgroundColor: presence.dot }]} />
          </View>
          <View style={styles.fill}>
            <BoldText size={18} accessibilityRole="header">
              {name}
            </BoldText>
            <View style={styles.about}>
              <View style={styles.origin}>
                {degree.length > 0 && (
                  <DefaultText size={13} color={PALETTE.gray[600]}>
                    {degree.join(', ')}
                  </DefaultText>
                )}
                <View style={styles.line}>
                  <Ionicons
                    name="location-outline"
                    size={14}
                    color={PALETTE.gray[500]}
                    style={styles.pin}
                  />
                  <DefaultText size={12} color={PALETTE.gray[500]} style={styles.shrink}>
                    {placeOf(location)}
                  </DefaultText>
                </View>
              </View>
              <View>
                <DefaultText size={11} color={PALETTE.gray[500]}>
                  {`(${numOfRatings} ${numOfRatings === 1 ? 'user' : 'users'})`}
                </DefaultText>
                <Stars value={ratings} />
              </View>
            </View>
            <DefaultText
              size={12}
              color={provider.isOnline ? PALETTE.green[700] : PALETTE.gray[500]}
            >
              {presence.text}
            </DefaultText>
          </View>
        </View>
        {provider.specialization.length > 0 && (
          <View style={styles.chips}>
            {chipsOf(provider.specialization).map((chip) => (
              <Tag key={chip} label={chip} hue="sky" />
            ))}
          </View>
        )}
        {provider.description ? (
          <DefaultText size={13} color={PALETTE.gray[700]} numberOfLines={3}>
            {provider.description}
          </DefaultText>
        ) : null}
        <View style={styles.buttons}>
          <FormButton
            isOutlined
            endIcon="chevron-forward"
            label="View Profile"
            about={name}
            onPress={() => view(id)}
            style={styles.button}
          />
          {invited ? (
            <View style={[styles.button, styles.sent]}>
              <Ionicons name="checkmark-circle-outline" size={18} color={PALETTE.green[700]} />
              <BoldText size={14} color={PALETTE.green[700]}>
                Invite Sent
              </BoldText>
            </View>
          ) : (
            <FormButton
              icon="mail-outline"
              label="Invite"
              about={name}
              onPress={() => invite(id)}
              style={styles.button}
            />
          )}
        </View>
      </Card>
    );
  },
  (before, now) =>
    before.provider.id === now.provider.id && before.provider.invited === now.provider.invited,
);

/**
 * An icon is a character of the icon font, and the glyph map holds its code point. `fromCodePoint`
 * also takes points above 0xFFFF, which `fromCharCode` would cut to 16 bits.
 */
const glyph = (name: 'star' | 'star-outline') =>
  String.fromCodePoint(Number(Ionicons.glyphMap[name]));
/**
 * Both characters are made once, when the module loads, and shared by all cards.
 */
const FULL = glyph('star');
const EMPTY = glyph('star-outline');

/** One text in the icons' font: five icons would be an eighth of all that a long list draws. */
function Stars({ value }: { value: number }) {
  // A star that is begun counts as full: 3.2 gives 4, 4.6 gives 5 and 0 gives none. The cap at 5
  // keeps `5 - full` from falling below zero, where `repeat` would throw. The value itself has to
  // be 0 or more for the same reason.
  const full = Math.min(5, Math.ceil(value));
  // True for the whole ratings 1 to 5. A rating of 4 draws three plain stars, then the fourth in
  // the larger `last` style, then one empty star. A rating of 4.6 draws five plain ones, as 5
  // differs from 4.6. The test for `full > 0` keeps a rating of 0 from asking for -1 stars.
  const hasLast = full > 0 && full === value;
  // The label speaks the rating itself, rounded to one decimal, and not the number of stars drawn:
  // 4.64 becomes 46.4, then 46, then 4.6, though five stars are full. `name` is undefined because
  // the characters come as children.
  return (
    <Ionicons
      name={undefined}
      size={14}
      color={PALETTE.orange[400]}
      accessibilityRole="image"
      accessibilityLabel={`${Math.round(value * 10) / 10} of 5 stars`}
      style={styles.stars}
    >
      {FULL.repeat(hasLast ? full - 1 : full)}
      {hasLast && <Text style={styles.last}>{FULL}</Text>}
      {EMPTY.repeat(5 - full)}
    </Ionicons>
  );
}

/**
 * The `last` star measures 14 * 1.2 = 16.8 against 14 for the others. The fixed line height of 18
 * has room for both, so rows with and without a larger star are equally high.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  head: { flexDirection: 'row', gap: SPACE.md },
  picture: { alignSelf: 'flex-start' },
  dot: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: 'white',
  },
  // Long names of places push the stars beneath them, not out of the card.
  about: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.sm },
  origin: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  line: { flexDirection: 'row', gap: 2 },
  // Level with the first line of a long place.
  pin: { marginTop: 2 },
  stars: { lineHeight: 18 },
  last: { fontSize: 14 * 1.2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.xs },
  buttons: {
    flexDirection: 'row',
    gap: SPACE.md,
    paddingTop: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  button: { flex: 1, paddingHorizontal: 0 },
  sent: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    borderWidth: 1,
    borderColor: PALETTE.green[700],
    borderRadius: RADIUS.md,
  },
});
