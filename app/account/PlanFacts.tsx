import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Card } from '../ui/Card';
import { BoldText, DefaultText } from '../ui/text';
import { COLORS, SPACE, TOUCH } from '../ui/theme';

interface FactsProps {
  /** Each with its label: a text, or what stands for it while it loads. */
  facts: [label: string, value: ReactNode][];
  /** Leaves room beside the first one, for a button in the card's corner. */
  hasCorner?: boolean;
}

/** What a plan is, fact by fact. */
export const Facts = ({ facts, hasCorner }: FactsProps) =>
  facts.map(([label, value], i) => (
    <Fragment key={label}>
      {i > 0 && <View style={styles.rule} />}
      {typeof value === 'string' ? (
        <DefaultText size={15} style={[styles.fact, hasCorner && i === 0 && styles.narrow]}>
          <BoldText>{`${label} `}</BoldText>
          {value}
        </DefaultText>
      ) : (
        <View style={[styles.fact, styles.loading]}>
          <BoldText size={15}>{label}</BoldText>
          {value}
        </View>
      )}
    </Fragment>
  ));

interface Props extends FactsProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card of them. */
export const PlanFacts = ({ style, children, ...facts }: Props) => (
  <Card style={[styles.card, style]}>
    <Facts {...facts} />
    {children}
  </Card>
);

/** Codes are shown in capitals, which a phone's language must not change. */
export const shownCode = (coupon: string) => coupon.toUpperCase();

/** "USD 120". What an employer pays for may have no price. */
export const shownPrice = (...price: (string | number | null | undefined)[]) =>
  price.filter((part) => part != null).join(' ');

export const namesOf = (services: { service_name: string }[]) =>
  services.map(({ service_name }) => service_name).join(', ');

const styles = StyleSheet.create({
  card: { paddingVertical: SPACE.xs },
  rule: { height: 1, backgroundColor: COLORS.blueLight },
  fact: { paddingVertical: SPACE.md },
  narrow: { paddingRight: TOUCH - SPACE.lg },
  loading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
