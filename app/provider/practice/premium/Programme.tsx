/*
 * Presents the premium programme to an expert who is not a member: the benefits, the points
 * gathered so far, and the button to apply. While an application is under review, a notice takes
 * the place of the button. The status comes in as a prop; after an application the query behind it
 * is read again, which is how the page can move from button to notice.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { readSoon } from '../../../core/http/readAgain';
import { Card } from '../../../ui/Card';
import { Disc } from '../../../ui/Disc';
import { FormButton } from '../../../ui/FormButton';
import { showSnackbar } from '../../../ui/snackbar';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { applyForPremium, isUnderReview, type PremiumStatus, premiumKey } from './api';

interface Props {
  status: PremiumStatus;
}

/** What premium experts get, and how far it is to there. */
export const Programme = ({ status }: Props) => (
  <ScrollView contentContainerStyle={styles.content}>
    <View style={styles.section}>
      <BoldText size={18} accessibilityRole="header">
        Premium Benefits
      </BoldText>
      <DefaultText size={14} color={PALETTE.gray[600]}>
        Only premium providers receive session requests from Quelmo's network of 1M+ individuals and
        20K+ corporate clients.
      </DefaultText>
      {benefits.map((benefit) => (
        <Benefit key={benefit.title} {...benefit} />
      ))}
    </View>
    <Points {...status} />
    {isUnderReview(status) ? (
      <View style={styles.review}>
        <BoldText size={15} color={PALETTE.orange[700]}>
          Application Under Review
        </BoldText>
      </View>
    ) : (
      <Apply canApply={status.can_apply} />
    )}
  </ScrollView>
);

/**
 * icon is typed from Ionicons itself, so a name the icon set lacks fails to compile.
 */
interface BenefitProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  title: string;
  line: string;
}
/**
 * Fixed texts, drawn in this order. The title serves as the React key and has to be unique.
 */
const benefits: BenefitProps[] = [
  {
    icon: 'people',
    title: 'Access 2000+ Organizations',
    line: 'Partner with Zevanor and reach employees across leading organizations.',
  },
  {
    icon: 'cash',
    title: 'Work on Your Terms',
    line: 'Offer services at listed rates — accept requests and get paid monthly.',
  },
  {
    icon: 'business',
    title: 'Premium Listing',
    line: 'Get featured as a verified premium provider above basic members.',
  },
];

/**
 * The texts fill the width beside the disc, so a long line wraps within the card.
 */
const Benefit = ({ icon, title, line }: BenefitProps) => (
  <Card style={styles.row}>
    <Disc size={44} color={PALETTE.blue[50]}>
      <Ionicons name={icon} size={22} color={COLORS.blueDark} />
    </Disc>
    <View style={styles.texts}>
      <BoldText size={14}>{title}</BoldText>
      <DefaultText size={12} color={PALETTE.gray[600]}>
        {line}
      </DefaultText>
    </View>
  </Card>
);

/**
 * Shows the goal, a progress bar and the count. The bar is capped and the count is not: 100 of 250
 * fills 40%, while 300 of 250 would be 120% and fills 100%, with the text still reading 300 / 250.
 */
function Points({ points_earned: earned, points_required }: PremiumStatus) {
  // || and not ??, so that a goal of 0 also becomes 250; the division for the bar's width then has
  // no zero below it.
  const required = points_required || 250;
  // A plain function that returns an element, so a highlighted number can stand in the middle of a
  // sentence.
  const mark = (text: string | number) => <BoldText color={COLORS.blueDark}>{text}</BoldText>;
  return (
    <Card style={styles.section}>
      <View style={styles.row}>
        <Ionicons name="trophy" size={30} color={PALETTE.amber[500]} />
        <DefaultText size={14} style={styles.texts}>
          Achieve {mark(`${required} points`)} to qualify and be invited as a credible, premium
          provider.
        </DefaultText>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${Math.min((earned / required) * 100, 100)}%` }]} />
      </View>
      <DefaultText size={13} color={PALETTE.gray[600]}>
        {mark(earned)} / {required} points earned
      </DefaultText>
    </Card>
  );
}

/**
 * A component of its own, so the state of the application lives only as long as the button is on
 * screen.
 */
function Apply({ canApply }: { canApply: boolean }) {
  // isPending drives the button's busy look, while can_apply from the server decides whether it
  // can be pressed at all.
  const application = useChange({
    mutationFn: applyForPremium,
    // Tells only of success; the reading below happens either way.
    onSuccess: () => showSnackbar('Application submitted successfully!'),
    // Runs after failure as well, so the page goes by what the server holds and not by what the
    // press was meant to do.
    onSettled: () => readSoon(premiumKey),
  });
  return (
    <FormButton
      label="Apply as premium provider"
      disabled={!canApply}
      isBusy={application.isPending}
      onPress={application.mutate}
    />
  );
}

/**
 * The track clips its content to the pill shape, and the fill takes its height from the track and
 * its width from Points.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  section: { gap: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1 },
  track: {
    height: 8,
    overflow: 'hidden',
    borderRadius: RADIUS.pill,
    backgroundColor: PALETTE.gray[200],
  },
  fill: { height: '100%', borderRadius: RADIUS.pill, backgroundColor: COLORS.blueDark },
  review: {
    alignItems: 'center',
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: PALETTE.yellow[100],
  },
});
