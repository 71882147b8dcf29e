/*
 * Asks for a number of stars and sends the user on by it: a low rating leads to the feedback form
 * in a web view, a good one to the app's store page. The answer under the stars and the branch on
 * submitting compare with the same limit, so what the user reads agrees with where they arrive.
 * Either way the wish not to be asked again is stored first.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { STORAGE } from '../../core/config/constants/storage';
import { getStorePage } from '../../core/config/editions';
import { sites } from '../../core/config/servers';
import { query } from '../../core/http/path';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { openAddress } from '../../core/links/openAddress';
import { storage } from '../../core/platform/storage';
import { typedUseSelector } from '../../core/store';
import { ButtonPair } from '../../ui/ButtonPair';
import { PopupScreen } from '../../ui/PopupScreen';
import { Ratings } from '../../ui/Ratings';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { rateUsTexts } from '../texts';

/** From so many stars on, the app store may read it, too. */
const GOOD = 4;

export function RateUs() {
  const t = usePageTexts(rateUsTexts);
  const user = typedUseSelector((state) => state.user);
  const goBack = useGoBack();
  const leave = useLeave();
  const { width } = useWindowDimensions();
  // 0 stands for not rated yet: no answer is shown, and submitting does not start the change.
  const [stars, setStars] = useState(0);

  const rate = useChange({
    mutationFn: async () => {
      // Do not ask again. The rating counts also where the phone cannot keep that.
      await storage.set(STORAGE.dontShowReviewPopup, true).catch(() => {});
      // 3 stars go to the form, 4 go to the store.
      if (stars < GOOD) {
        // Joined straight to the path, so query has to bring the question mark itself. The user
        // may be absent, and both values are then undefined.
        const person = query({ userId: user?.id, userEmail: user?.email });
        return leave('WebView', { url: `${sites.forms}/app-feedback${person}` });
      }
      // Awaited before leaving: if the opening rejects, leave is not reached and the popup stays.
      await openAddress(getStorePage());
      leave();
    },
  });

  return (
    <PopupScreen snapPoints={['35%']}>
      <View style={styles.content}>
        {/* These texts and the stars share a small sheet, so they keep their size. */}
        <DefaultText size={28} allowFontScaling={false} accessibilityRole="header">
          {t['rate-us']}
        </DefaultText>
        <DefaultText size={16} allowFontScaling={false} style={styles.text}>
          {t['rate-text']}
        </DefaultText>
        <Ratings value={stars} onChange={setStars} width={Math.min(width, 420)} />
        <BoldText
          size={14}
          allowFontScaling={false}
          accessibilityLiveRegion="polite"
          style={[styles.text, styles.answer]}
        >
          {stars > 0 && t[stars < GOOD ? 'rate-bad' : 'rate-good']}
        </BoldText>
        <View style={styles.foot}>
          <ButtonPair
            no={{ label: t.later, onPress: goBack }}
            yes={{
              label: t.submit,
              // Without this check 0 stars would count as less than GOOD and open the feedback
              // form.
              onPress: () => (stars > 0 ? rate.mutate() : showSnackbar('Please rate first')),
            }}
          />
        </View>
      </View>
    </PopupScreen>
  );
}

/**
 * The automatic margin takes up the free height and so holds the buttons at the bottom of the
 * sheet.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    gap: SPACE.sm,
    padding: SPACE.lg,
    paddingTop: 0,
  },
  text: { textAlign: 'center' },
  // The buttons stay in place when it appears.
  answer: { minHeight: 42 },
  foot: { width: '100%', alignItems: 'center', marginTop: 'auto' },
});
