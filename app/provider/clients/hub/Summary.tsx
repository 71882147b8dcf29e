/*
 * Draws a card from a loaded profile: the wishes as a sentence, the prices as a line, and tags for
 * gender, language and country. The two texts come ready-made from `profileTexts`, where an empty
 * string means there is nothing to say, and each part without content is left out on its own.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';
import type { ClientProfile } from './api';
import { HubCard } from './HubCard';
import { pricesOf, wishesOf } from './profileTexts';

/** What the client asked for, and what a session costs. */
export function Summary({ profile }: { profile: ClientProfile }) {
  const { service_preference: preference, user } = profile;
  const wishes = wishesOf(profile);
  const prices = pricesOf(profile);
  // A preference alone is enough for a card, and so is a price. A known gender is not: without the
  // other two, nothing is drawn.
  if (!preference && !prices) return null;
  // Without a preference the last two labels are undefined and draw no tag. `as const` keeps the
  // icon names literal, as the typed `name` of Ionicons needs.
  const tags = [
    { icon: 'male-female-outline', label: user.gender },
    { icon: 'globe-outline', label: preference?.language_name },
    { icon: 'location-outline', label: preference?.country_name },
  ] as const;
  return (
    <HubCard title="Summary" icon="information-circle-outline">
      {wishes !== '' && (
        <DefaultText size={14}>
          {'Therapy for '}
          <BoldText size={14}>{wishes}</BoldText>
        </DefaultText>
      )}
      {prices !== '' && <DefaultText size={14}>{`Price Per Session: ${prices}`}</DefaultText>}
      <View style={styles.tags}>
        {tags.map(
          ({ icon, label }) =>
            label && (
              <Tag
                key={icon}
                label={label}
                icon={<Ionicons name={icon} size={14} color={PALETTE.slate[700]} />}
                style={styles.tag}
              />
            ),
        )}
      </View>
    </HubCard>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  tag: { paddingVertical: SPACE.xs },
});
