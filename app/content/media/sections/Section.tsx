/*
 * Gives media sections a shared frame: a heading row with an optional link, and below it whatever
 * content the caller passes. The link is drawn only when the caller hands over a handler, and its
 * spoken label joins the link text with the title, so that several such links on one page can be
 * told apart by ear. The waiting form draws blocks in a grid inside the same outer padding, so
 * that the real content can take its place with little shift.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { Press } from '../../../ui/Press';
import { Skeleton, Skeletons } from '../../../ui/Skeleton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { MEDIA } from '../look';
import { mediaTexts } from '../texts';
import { Grid } from './Grid';

interface Props {
  title: string;
  /** Opens all of which the section shows a few. */
  onSeeAll?: () => void;
  children: ReactNode;
}

/** A part of a page under its heading. */
export function Section({ title, onSeeAll, children }: Props) {
  const t = usePageTexts(mediaTexts);
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <BoldText size={17} color="white" accessibilityRole="header" style={styles.title}>
          {title}
        </BoldText>
        {onSeeAll ? (
          <Press
            accessibilityLabel={`${t['see-all']}: ${title}`}
            onPress={onSeeAll}
            style={styles.link}
          >
            <DefaultText size={14} color={COLORS.skyBlue}>
              {t['see-all']}
            </DefaultText>
          </Press>
        ) : null}
      </View>
      {children}
    </View>
  );
}

/** In the place of a section that loads. Tall cards stand two in a row. */
export const SectionWaiting = ({ isTall = false }: { isTall?: boolean }) => (
  <Skeletons style={styles.section}>
    <Skeleton style={styles.waitingTitle} />
    <Grid items={isTall ? two : three} columns={isTall ? 2 : 3}>
      {() => <Skeleton style={[styles.waitingCard, isTall ? styles.tall : styles.square]} />}
    </Grid>
  </Skeletons>
);
/**
 * Filler items: the render function ignores them, so just their count matters, three squares or
 * two tall cards. They may stand below the component because it reads them when it renders, after
 * the module has run.
 */
const three = [{ id: 1 }, { id: 2 }, { id: 3 }];
const two = three.slice(0, 2);

/**
 * The head keeps the height of a touch target with or without the link, so headings line up the
 * same way in both cases. The title takes the free width, which pushes the link to the far edge.
 */
const styles = StyleSheet.create({
  section: { paddingTop: SPACE.lg, paddingHorizontal: SPACE.lg },
  head: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingBottom: SPACE.xs,
  },
  title: { flex: 1 },
  link: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'flex-end', justifyContent: 'center' },
  waitingTitle: { width: 180, height: 20, marginVertical: SPACE.md, backgroundColor: MEDIA.border },
  waitingCard: { borderRadius: RADIUS.lg, backgroundColor: MEDIA.border },
  // With the place of the texts that stand under such a card.
  tall: { aspectRatio: 0.8, marginBottom: 74 },
  square: { aspectRatio: 1, marginBottom: 24 },
});
