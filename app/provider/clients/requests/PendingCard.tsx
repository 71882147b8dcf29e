/*
 * Draws one request as a card of fixed width on which it can be accepted or rejected. The card
 * keeps no state: the status of the request decides whether the buttons or the outcome stand at
 * its foot, and isBusy disables the buttons and covers the card with a spinner. A tap only calls
 * answer; the card looks different once the parent passes new props.
 */
import { StyleSheet, View } from 'react-native';
import { readableDate } from '../../../core/dates/dates';
import { ButtonPair } from '../../../ui/ButtonPair';
import { Spinner } from '../../../ui/loaders';
import { Portrait } from '../../../ui/Portrait';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import type { ClientRequest } from '../records';
import { Fact } from './Fact';
import { outcomeOf, Sign } from './Outcome';
import { price, validity, wishesOf } from './texts';
import type { AnswerRequest } from './useAnswers';

interface Props {
  request: ClientRequest;
  /**
   * Given by the parent, which works out its snapping and scroll offsets from the same number.
   */
  width: number;
  /**
   * Concerns this request alone, so other cards can be answered meanwhile.
   */
  isBusy: boolean;
  answer: AnswerRequest;
}

export function PendingCard({ request, width, isBusy, answer }: Props) {
  const { ID, user, sent_by, created_at, service, preference } = request;
  const { gender, language, country } = wishesOf(request);
  const date = readableDate(created_at);
  // Undefined for pending and for a status that OUTCOMES does not list; in both cases the buttons
  // are shown.
  const outcome = outcomeOf(request);
  // An empty name falls back too. The buttons get the same word, to say whom they are about.
  const name = user.name || 'Client';
  return (
    <View style={[styles.card, { width }]}>
      <View style={styles.row}>
        <Portrait uri={user.img} size={46} />
        <View style={styles.who}>
          <BoldText size={15} color={COLORS.blueDark} numberOfLines={1}>
            {name}
          </BoldText>
          {date !== '' && (
            <DefaultText size={12} color={PALETTE.gray[500]}>
              {date}
            </DefaultText>
          )}
        </View>
        {sent_by === 'user' && <Tag label="Requested" color="white" background={COLORS.blueDark} />}
      </View>
      <View style={styles.details}>
        <BoldText size={14} numberOfLines={2}>
          {`${service.service_name || 'Service'} - ${preference.service_lookup}`}
        </BoldText>
        <View style={styles.facts}>
          <Fact sign="gender" text={gender} />
          <Fact sign="language" text={language} />
          <Fact sign="country" text={country} />
          <Fact sign="length" text={validity(request)} />
        </View>
      </View>
      <Fact sign="price" text={price(request)} />
      {outcome ? (
        <View style={styles.outcome}>
          <Sign {...outcome} />
        </View>
      ) : (
        <ButtonPair
          no={{
            label: 'Reject',
            about: name,
            icon: 'close-circle-outline',
            disabled: isBusy,
            // The promise is dropped, because success and failure come back through the callbacks
            // given to useAnswers.
            onPress: () => void answer(ID, 'rejected'),
          }}
          yes={{
            label: 'Accept',
            about: name,
            icon: 'checkmark-circle-outline',
            disabled: isBusy,
            onPress: () => void answer(ID, 'accepted'),
          }}
        />
      )}
      {isBusy && (
        <View style={styles.cover}>
          <Spinner size="large" />
        </View>
      )}
    </View>
  );
}

/**
 * The right margin of the card has to equal GAP in PendingClientRequestsPopup. There a step is the
 * card width plus 12, so a card of 360 puts the next one at 372; with another margin each further
 * card would rest a little more out of place.
 */
const styles = StyleSheet.create({
  card: {
    gap: SPACE.md,
    marginRight: 12,
    padding: SPACE.lg,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  who: { flex: 1 },
  // Cards with fewer words are as high, and their buttons stand in one line.
  details: {
    flexGrow: 1,
    gap: SPACE.sm,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightBg,
  },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.lg, rowGap: SPACE.xs },
  // As high as the buttons, in whose place it stands.
  outcome: { height: 48 },
  cover: {
    ...FILL,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.75)',
  },
});
