/*
 * Shows one suggested pathway as a card with its picture, a line on what it helps with and two
 * actions. The card holds no state of its own: the pathway record decides between the subscribe
 * button and the tag, while the parent runs the request and passes its progress back in. The link
 * to the pathway's activities is there in both cases.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { Press } from '../../../ui/Press';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { PathwayPicture } from '../../PathwayPicture';
import type { SuggestedPathway } from '../api';

interface Props {
  pathway: SuggestedPathway;
  /** The parameter of the report that it helps with. */
  topic?: string;
  /** It is being subscribed. */
  isBusy: boolean;
  /** This one or another is. */
  isOff: boolean;
  /**
   * Gets no argument, so the parent has to bind the pathway that it is meant for.
   */
  onSubscribe: () => void;
}

/** A pathway that a report suggests. */
export function SuggestedNextStepCard({ pathway, topic, isBusy, isOff, onSubscribe }: Props) {
  const navigation = useNavigation();
  // A press does not change is_subscribed here; the button gives way to the tag once the parent
  // passes a newer record.
  const { name, img_url, service_id, is_subscribed } = pathway;
  // A topic of "Blood Pressure" reads "managing blood pressure", and a missing one "managing your
  // condition".
  return (
    <Card style={styles.card}>
      <PathwayPicture uri={img_url} style={styles.picture} />
      <View style={styles.rest}>
        <BoldText size={16}>{`${name} Pathway`}</BoldText>
        <DefaultText size={13} color={PALETTE.gray[600]}>
          {`Get guided steps on managing ${topic?.toLowerCase() ?? 'your condition'}`}
        </DefaultText>
        <View style={styles.actions}>
          {is_subscribed ? (
            <Tag
              hue="green"
              label="Subscribed"
              icon={<Feather name="check" size={12} color={PALETTE.green[700]} />}
            />
          ) : (
            <FormButton
              label="✨ Subscribe Pathway"
              about={name}
              isBusy={isBusy}
              disabled={isOff}
              onPress={onSubscribe}
              style={styles.subscribe}
            />
          )}
          <Press
            accessibilityLabel={`View Pathway, ${name}`}
            onPress={() => navigation.navigate('PathwayActivity', { serviceId: service_id })}
            style={styles.view}
          >
            <BoldText size={13} color={COLORS.blueDark}>
              View Pathway
            </BoldText>
            <Feather name="arrow-right" size={16} color={COLORS.blueDark} />
          </Press>
        </View>
      </View>
    </Card>
  );
}

/**
 * The texts take the width left beside the picture, and the actions wrap, so on a narrow screen
 * the link can move under the button.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: SPACE.md },
  picture: { width: 60, height: 60, borderRadius: 30 },
  rest: { flex: 1, gap: SPACE.xs },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: SPACE.md,
  },
  // As wide while it only turns.
  subscribe: { minWidth: 180, minHeight: TOUCH, paddingHorizontal: SPACE.md },
  view: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
