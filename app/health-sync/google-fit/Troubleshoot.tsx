/*
 * Shows fixed advice as a page of folds, one for each problem, with its points as a bulleted list.
 * Everything comes from `sections`: nothing is loaded, and no state is kept here. Unlike the team
 * leaderboard, it gives `Fold` no `isOpen`, so which ones are open is not known to this page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Fold } from '../../ui/Fold';
import { Page } from '../../ui/Page';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';

/**
 * Shown in this order, and some points are steps that follow on one another, so a new one has to
 * go in at its place. The texts also serve as React keys: titles must differ from each other, and
 * so must the points within a section, or React may mix up or leave out rows. The same point may
 * stand in two sections.
 */
const sections: { title: string; points: string[] }[] = [
  {
    title: 'Step count is 0',
    points: [
      'Make sure that you use the same Google account in Google Fit and in this app.',
      'If they differ, log out of the Google account in this app and log in with the right one. Then close the app and open it again.',
      'If it still does not sync, restart your phone.',
      'Try another internet connection.',
      'Look in your Gmail mailbox for an e-mail entitled “Security Alert” from no-reply@accounts.google.com.',
      'If it came, press its "Check activity" button and confirm "Yes, It was me". After that, the app can read Google Fit.',
    ],
  },
  {
    title: 'Data mismatch in GoogleFit and Zevanor',
    points: [
      'Google Fit sends its data live in some cases. In others it may take 3-4 hours.',
      'You may need to sync your Google account by hand.',
    ],
  },
  {
    title: 'Google Fit not tracking steps',
    points: [
      'Open the Google Fit app.',
      'Open your profile there.',
      'Open its settings.',
      'Scroll down to the tracking preferences.',
      'Make sure that the use of your location and activity tracking are turned on.',
      'Check that the Google Fit app is not blocked from running in the background.',
    ],
  },
  {
    title: 'Allow fit to track steps',
    points: [
      'Android: open Settings > Apps > Google Fit > Permissions > Physical activity, and choose "Allow".',
      'iPhone: open Settings > Health > Data Access & Devices > Google Fit, and turn all on.',
    ],
  },
];

/** What helps when Google Fit and the app do not agree. */
export const Troubleshoot = () => (
  <Page isWhite title="FAQs">
    <ScrollView contentContainerStyle={styles.sections}>
      {sections.map(({ title, points }) => (
        <Fold
          key={title}
          arrowColor={COLORS.blueDark}
          head={
            <BoldText size={16} color={COLORS.blueDark}>
              {title}
            </BoldText>
          }
        >
          {points.map((point) => (
            <View key={point} style={styles.point}>
              <View style={styles.dot} />
              <DefaultText size={14} style={styles.fill}>
                {point}
              </DefaultText>
            </View>
          ))}
        </Fold>
      ))}
    </ScrollView>
  </Page>
);

/**
 * The dot's middle lies 8 + 3 = 11 below the top of the text, which suits size 14; another text
 * size needs another `marginTop`. A radius of half the width makes it round. `fill` gives the text
 * the width that the dot leaves, so that long points wrap instead of running past the edge.
 */
const styles = StyleSheet.create({
  sections: { gap: SPACE.md, padding: SPACE.lg },
  point: { flexDirection: 'row', gap: SPACE.sm, paddingVertical: SPACE.xs },
  // Beside the middle of the first line.
  dot: { width: 6, height: 6, marginTop: 8, borderRadius: 3, backgroundColor: 'black' },
  fill: { flex: 1 },
});
