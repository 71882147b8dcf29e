/*
 * Draws one request of a list as a card that unfolds on a tap, with two choices while it is
 * pending and the outcome once it has one. Only the unfolding is the card's own state; the request
 * and isBusy come from the parent, to which a choice goes back through answer. The placeholders
 * shown while loading reuse the card and row styles, so they take much the same shape as the cards
 * that replace them.
 */
import { memo, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { readableDate } from '../../../core/dates/dates';
import { Card } from '../../../ui/Card';
import { BackDropLoader } from '../../../ui/loaders';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { Skeleton, Skeletons } from '../../../ui/Skeleton';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { toggleAnimation } from '../../../ui/toggleAnimation';
import type { ClientRequest } from '../records';
import { Fact } from './Fact';
import { outcomeOf, Sign, type SignProps } from './Outcome';
import { planLength, prices, serviceLine, wishesOf } from './texts';
import type { AnswerRequest } from './useAnswers';

interface Props {
  request: ClientRequest;
  isBusy: boolean;
  /**
   * Should stay the same function between renders, since a new one defeats the memo below and
   * redraws each card.
   */
  answer: AnswerRequest;
}

/**
 * The memo compares props by identity. A changed request therefore has to arrive as a new object;
 * one altered in place would leave the old status on the screen.
 */
export const RequestCard = memo(({ request, isBusy, answer }: Props) => {
  // Unfolding only lifts the limit of one line on the service text; facts and price are shown
  // either way. The state goes with the card, so one that was unmounted comes back folded.
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => {
    // Has to come before the state change, because it animates the next layout only.
    LayoutAnimation.configureNext(toggleAnimation);
    setExpanded(!isExpanded);
  };
  const { ID, status, user, sent_by, created_at } = request;
  const { gender, language, country } = wishesOf(request);
  // Choices and outcome are decided apart: the choices need the status to be exactly pending, the
  // outcome needs an entry in OUTCOMES. A status that is neither leaves the card without a foot,
  // whereas PendingCard would show its buttons.
  const outcome = outcomeOf(request);
  // Also goes into the spoken label of both choices, so even a client without a name has a word
  // there.
  const name = user.name || 'Client';
  return (
    <Card style={styles.card}>
      <Press aria-expanded={isExpanded} onPress={toggle}>
        <View style={styles.row}>
          <Portrait uri={user.img} size={46} />
          <View style={styles.body}>
            <View style={styles.head}>
              <BoldText size={15} color={COLORS.blueDark} numberOfLines={1} style={styles.name}>
                {name}
              </BoldText>
              <DefaultText size={11} color={PALETTE.gray[500]}>
                {readableDate(created_at)}
              </DefaultText>
            </View>
            {sent_by === 'user' && <Tag label="Requested by user" hue="blue" style={styles.tag} />}
            <DefaultText size={13} numberOfLines={isExpanded ? undefined : 1}>
              {serviceLine(request)}
            </DefaultText>
          </View>
        </View>
        <View style={styles.facts}>
          <Fact sign="gender" text={gender} />
          <Fact sign="language" text={language} />
          <Fact sign="country" text={country} />
          <Fact sign="length" text={planLength(request)} />
        </View>
        <Fact sign="price" text={prices(request)} />
      </Press>
      {status === 'pending' && (
        <View style={styles.foot}>
          <Choice
            icon="check-circle"
            label="Accept"
            about={name}
            color={COLORS.blueDark}
            onPress={() => void answer(ID, 'accepted')}
          />
          <Choice
            icon="x-circle"
            label="Reject"
            about={name}
            color={PALETTE.gray[500]}
            onPress={() => void answer(ID, 'rejected')}
          />
        </View>
      )}
      {outcome && (
        <View style={styles.foot}>
          <Sign {...outcome} />
        </View>
      )}
      {isBusy && <BackDropLoader loadSize={30} style={styles.cover} />}
    </Card>
  );
});

/**
 * Looks like an outcome but can be pressed. The spoken label adds the client, as in "Accept, Ana",
 * because several cards in a list carry the same two words. What is left of the props goes to Sign
 * unchanged.
 */
const Choice = ({
  about,
  onPress,
  ...sign
}: SignProps & { about: string; onPress: () => void }) => (
  <Press accessibilityLabel={`${sign.label}, ${about}`} onPress={onPress} style={styles.half}>
    <Sign {...sign} />
  </Press>
);

/** In place of the cards while they load. */
export const WaitingCards = () => (
  <Skeletons count={5} style={styles.waiting}>
    <Card style={styles.card}>
      <View style={styles.row}>
        <Portrait size={46} />
        <View style={styles.body}>
          <Skeleton style={styles.title} />
          <Skeleton style={styles.line} />
        </View>
      </View>
      <Skeleton style={styles.line} />
    </Card>
  </Skeletons>
);

/**
 * The negative margin of foot takes back some of the room below it, as Sign already brings a
 * height of at least TOUCH. Through half the two choices share the width equally, and cover
 * repeats the rounding so that the loader follows the corners of the card.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.sm, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: SPACE.md },
  body: { flex: 1, gap: SPACE.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  name: { flex: 1 },
  tag: { alignSelf: 'flex-start' },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: SPACE.lg,
    rowGap: SPACE.xs,
    marginVertical: SPACE.sm,
  },
  foot: {
    flexDirection: 'row',
    marginBottom: -SPACE.sm,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  half: { flex: 1 },
  cover: { borderRadius: RADIUS.lg },
  waiting: { flex: 1, gap: SPACE.md },
  title: { width: '50%', height: 16 },
  line: { width: '80%', height: 12 },
});
