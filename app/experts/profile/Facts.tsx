/*
 * Lays out what is known about an expert, from the description and the rating down to languages.
 * It works from the profile it is given and fetches nothing. Personal details without a value are
 * left out, as is an empty education section, while specializations and languages keep their
 * headings even when empty. The one piece of state is whether the description is shown in full. A
 * press on the rating link goes back to the caller through onRate.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Fontisto from '@expo/vector-icons/Fontisto';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GenderIcon } from '../../ui/GenderIcon';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH, touchSlop } from '../../ui/theme';
import type { FullProviderProfile } from './api';
import { Band, CollapsibleSection, Entries } from './CollapsibleSection';

interface Props {
  /**
   * The lists in it are passed to Entries, which uses their texts as keys.
   */
  profile: FullProviderProfile['profile'];
  /** Only for those who may and have not yet. */
  onRate?: () => void;
}

/** The expert's person and training. */
export function Facts({ profile, onRate }: Props) {
  const { gender, ethnicity, practicing, qualifications, specializations, languages } = profile;
  // The details end in null instead of using &&, because an empty string left over by && would be
  // a bare text inside a View, which React Native does not allow. The list is tested with length >
  // 0 for a like reason: a bare 0 would be rendered. Of the gender just the first letter is
  // changed, so "female" reads "Female".
  return (
    <>
      <About text={profile.description} />
      <Band style={styles.facts}>
        <RatingLine {...profile.rating} onRate={onRate} />
        {gender ? (
          <Line icon={<GenderIcon name={gender} />}>
            {gender.charAt(0).toUpperCase() + gender.slice(1)}
          </Line>
        ) : null}
        {ethnicity ? (
          <Line icon={<FontAwesome name="group" size={20} color={COLORS.blueLight} />}>
            {ethnicity}
          </Line>
        ) : null}
        {practicing ? (
          <Line icon={<Fontisto name="doctor" size={20} color={PALETTE.cyan[500]} />}>
            <DefaultText color={COLORS.textColorMid}>
              Practicing since <BoldText>{practicing}</BoldText>
            </DefaultText>
          </Line>
        ) : null}
      </Band>
      {qualifications.length > 0 && (
        <CollapsibleSection
          title="Education"
          icon={<FontAwesome name="graduation-cap" size={14} color="white" />}
        >
          <Entries
            items={qualifications}
            icon={<Fontisto name="favorite" size={16} color={PALETTE.orange[500]} />}
          />
        </CollapsibleSection>
      )}
      <CollapsibleSection
        title="Specialization"
        icon={<Ionicons name="star" size={14} color="white" />}
      >
        <Entries
          items={specializations}
          icon={<Ionicons name="ribbon-outline" size={18} color={COLORS.blueLight} />}
        />
      </CollapsibleSection>
      <CollapsibleSection
        title="Languages"
        icon={<MaterialIcons name="language" size={16} color="white" />}
      >
        <Entries
          items={languages}
          icon={<FontAwesome name="language" size={16} color={COLORS.blueLight} />}
        />
      </CollapsibleSection>
    </>
  );
}

/**
 * Shows the first four lines of the description until the client asks for more, and folds it again
 * on the next press.
 */
function About({ text }: { text: string }) {
  // Kept in the component, so it starts folded again whenever the section is mounted anew.
  const [isWhole, setWhole] = useState(false);
  // An undefined numberOfLines lifts the limit. The spoken label names the expert, since "more"
  // alone says little out of context, and aria-expanded tells the state.
  return (
    <CollapsibleSection title="About" icon={<Fontisto name="info" size={14} color="white" />}>
      <DefaultText
        size={14}
        color={COLORS.textColorMid}
        numberOfLines={isWhole ? undefined : 4}
        ellipsizeMode="clip"
        style={styles.about}
      >
        {text}
      </DefaultText>
      <Press
        accessibilityLabel={isWhole ? 'less about the expert' : 'more about the expert'}
        aria-expanded={isWhole}
        onPress={() => setWhole(!isWhole)}
        style={styles.toggle}
      >
        <BoldText size={14} color={COLORS.blueDark}>
          {isWhole ? 'less' : 'more'}
        </BoldText>
      </Press>
    </CollapsibleSection>
  );
}

/**
 * The icons differ in width, so they are centred in a column of 25, which lets the texts below one
 * another start at the same place. The children sit inside a text, so they may be a plain string
 * or nested texts, as in the line on practicing.
 */
const Line = ({ icon, children }: { icon: ReactElement; children: ReactNode }) => (
  <View style={styles.line}>
    <View style={styles.icon}>{icon}</View>
    <DefaultText size={16} color={COLORS.textColorMid} style={styles.words}>
      {children}
    </DefaultText>
  </View>
);

/**
 * An average of 4.26 reads 4.3, and 0 reads 0.0; "N/A" stands for a missing one. The count is
 * compared with undefined, so that 0 still shows as "(0 users)". The non-breaking space keeps the
 * number and its word on one line. Without onRate there is no link.
 */
const RatingLine = ({
  avg,
  count,
  onRate,
}: FullProviderProfile['profile']['rating'] & Pick<Props, 'onRate'>) => (
  <View style={styles.line}>
    <View style={styles.icon}>
      <Ionicons name="star" size={20} color={PALETTE.yellow[400]} />
    </View>
    <DefaultText size={16} color={COLORS.textColorMid} style={styles.words}>
      {'Rated at\u00a0'}
      <BoldText>{avg?.toFixed(1) ?? 'N/A'}</BoldText>
      {' out of 5 '}
      {count !== undefined && (
        <DefaultText size={12} color={PALETTE.gray[500]}>{`(${count}\u00a0users)`}</DefaultText>
      )}
    </DefaultText>
    {onRate && (
      <Press accessibilityRole="link" hitSlop={touchSlop(40, 24)} onPress={onRate}>
        <BoldText size={16} color={COLORS.blueDark}>
          Rate
        </BoldText>
      </Press>
    )}
  </View>
);

/**
 * The negative margin of the toggle takes back the gap that the section puts between its children,
 * which is SPACE.md too. Change both together, or the word drifts away from the text or slides
 * over it.
 */
const styles = StyleSheet.create({
  about: { lineHeight: 21 },
  // Its touch area reaches beyond the word, which stands close to the text.
  toggle: {
    minWidth: TOUCH,
    minHeight: TOUCH,
    alignSelf: 'flex-end',
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginVertical: -SPACE.md,
  },
  facts: { gap: SPACE.lg },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  icon: { width: 25, alignItems: 'center' },
  words: { flex: 1 },
});
