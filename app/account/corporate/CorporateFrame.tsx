/*
 * Holds the company row that the loaded page and its placeholder share. `CorporateSkeleton` fills
 * the same row and the same fact cards with grey bars, under the same title and size, so that
 * little moves when the answer arrives. A change to the row's layout therefore shows in both.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../core/platform/picture';
import { Page } from '../../ui/Page';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { PlanFacts } from '../PlanFacts';

interface CompanyRowProps {
  /**
   * Null, undefined or an empty string leaves the ring of the logo empty, and the row keeps its
   * width.
   */
  image?: string | null;
  /**
   * A node and not a string, so that a bar can stand here while the name loads.
   */
  name: ReactNode;
  department: ReactNode;
}

export const CompanyRow = ({ image, name, department }: CompanyRowProps) => (
  <View style={styles.row}>
    <View style={styles.logo}>
      {image ? <Picture source={{ uri: image }} style={styles.picture} /> : null}
    </View>
    <View style={styles.company}>
      <Small poppins color={PALETTE.gray[500]}>
        Company
      </Small>
      {name}
    </View>
    <View style={styles.department}>
      <View style={styles.label}>
        <Small poppins color={PALETTE.gray[500]}>
          Your Department
        </Small>
        <Feather name="edit" size={12} color={PALETTE.gray[500]} />
      </View>
      {department}
    </View>
  </View>
);

/**
 * Widths differ to look like text of differing length. A bar may shrink, so the one of 220 gets
 * narrower on a small screen and does not run out of its card. As it is no string, `PlanFacts`
 * sets it in a row beside its label.
 */
const bar = (width: number) => <Skeleton style={{ width, height: 18, flexShrink: 1 }} />;

/** Keeps the places of what loads. */
export const CorporateSkeleton = () => (
  <Page title="Corporate" size={24}>
    <CompanyRow name={bar(110)} department={bar(80)} />
    <Skeletons count={4} style={styles.cards}>
      <PlanFacts
        facts={[
          ['Code:', bar(220)],
          ['Plan:', bar(170)],
          ['Services:', bar(150)],
        ]}
      />
    </Skeletons>
  </Page>
);

/**
 * The logo clips its picture to the circle. The department takes at most 45% of the row, so a long
 * name there cannot push out the company, which gets the rest.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  logo: {
    width: 40,
    height: 40,
    borderWidth: 2,
    borderColor: COLORS.blueDark,
    borderRadius: 20,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  company: { flex: 1 },
  department: { maxWidth: '45%' },
  label: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  cards: { gap: SPACE.md, padding: SPACE.lg },
});
