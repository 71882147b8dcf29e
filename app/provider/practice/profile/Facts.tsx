/*
 * Lays out a series of cards from two sources: the profile, which is the same for all services,
 * and the listing of the chosen service. Gender, languages and timings come from the first;
 * rating, ethnicity, years of practice, education and specializations from the second. Most cards
 * are left out when their value is missing or empty, so a sparse profile gives a short page.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Fontisto from '@expo/vector-icons/Fontisto';
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { GenderIcon } from '../../../ui/GenderIcon';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import type { ProviderOwnProfile, ProviderServiceListing, Rating } from './api';
import { FactCard, ListCard, Section } from './cards';
import { timingsOf } from './listing';

/** What clients read of the expert's person and training, as far as it is known. */
export function Facts({
  own: { profile, slots, timezone },
  listing,
}: {
  own: ProviderOwnProfile;
  /**
   * Undefined when the chosen service has no listing. The optional chaining below then drops its
   * cards, while those of the profile stay.
   */
  listing?: ProviderServiceListing;
}) {
  // Pairs of a day and its hours, drawn in the order given. The day is the React key, so it must
  // occur once only. Without pairs the whole section goes, and the time zone line with it.
  const timings = timingsOf(slots);
  return (
    <>
      {listing?.rating && <RatingCard {...listing.rating} />}
      {profile.gender ? (
        <FactCard icon={<GenderIcon name={profile.gender} />}>
          {profile.gender.charAt(0).toUpperCase() + profile.gender.slice(1)}
        </FactCard>
      ) : null}
      {listing?.ethnicity ? (
        <FactCard icon={<FontAwesome name="group" size={18} color={COLORS.blueDark} />}>
          {listing.ethnicity}
        </FactCard>
      ) : null}
      {listing?.practicing ? (
        <FactCard icon={<Fontisto name="doctor" size={20} color={COLORS.blueDark} />}>
          <DefaultText color={COLORS.textColorMid}>
            Practicing since <BoldText>{listing.practicing}</BoldText>
          </DefaultText>
        </FactCard>
      ) : null}
      <ListCard title="Education" items={listing?.qualifications} />
      {listing?.specializations?.length ? (
        <Section title="Specializations">
          <View style={styles.tags}>
            {listing.specializations.map((one) => (
              <Tag key={one} label={one} hue="blue" />
            ))}
          </View>
        </Section>
      ) : null}
      <ListCard title="Languages" items={profile.languages} />
      {timings.length > 0 && (
        <Section title="Timings">
          <DefaultText size={13} color={PALETTE.gray[600]}>
            {`ITZ: ${timezone}`}
          </DefaultText>
          {timings.map(([day, hours]) => (
            <View key={day} style={styles.day}>
              <BoldText size={14} color={COLORS.textColorDark} style={styles.weekday}>
                {`${day}:`}
              </BoldText>
              <DefaultText size={14} color={COLORS.textColorMid} style={styles.hours}>
                {hours}
              </DefaultText>
            </View>
          ))}
        </Section>
      )}
    </>
  );
}

/**
 * An average of 0 counts as no rating, just like a missing one, because the test is for truth. The
 * count is tested against undefined instead, so a count of 0 is still printed. An avg of 4.5 reads
 * "Rated at 4.50 out of 5".
 */
const RatingCard = ({ avg, count }: Rating) => (
  <FactCard icon={<Ionicons name="star" size={20} color={PALETTE.yellow[400]} />}>
    {avg ? (
      <DefaultText color={COLORS.textColorMid}>
        Rated at <BoldText>{avg.toFixed(2)}</BoldText> out of 5
        {count !== undefined && (
          <DefaultText size={12} color={PALETTE.gray[500]}>{` (${count}) users`}</DefaultText>
        )}
      </DefaultText>
    ) : (
      'No rating yet'
    )}
  </FactCard>
);

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  day: { flexDirection: 'row', gap: SPACE.sm },
  weekday: { minWidth: 40 },
  hours: { flex: 1 },
});
