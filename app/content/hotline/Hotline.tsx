/*
 * Shows the emergency number for the user's region and calls it by a press or a swipe.
 * `useHotline` supplies the country, the list to choose from and `shown`, which says whether a
 * number is known, awaited, failed or missing. `NumberRow` draws that state, and the swipe at the
 * foot acts on the same state through `call`. Both ways of calling end in `dial`, which falls back
 * to copying the number. Where no number is known, `ANYWHERE` is offered instead, so a slow or
 * failed answer does not block the way to help.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { openAddress } from '../../core/links/openAddress';
import { alert } from '../../core/platform/alert';
import { clipboard } from '../../core/platform/clipboard';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { RetryLine } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { HomeBarGap } from '../../ui/Screen';
import { BarTitle } from '../../ui/TitleBar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { CountryPicker, nameOf } from './CountryPicker';
import { ANYWHERE, dialAddress, type HotlineNumber } from './numbers';
import { SwipeToCall } from './SwipeToCall';
import { type HotlineTexts, hotlineTexts } from './texts';
import { useHotline } from './useHotline';

/** Leads to somebody who helps at once. */
export function Hotline() {
  const t = usePageTexts(hotlineTexts);
  const { country, chosen, choose, countries, shown, retry } = useHotline();
  const [isPicking, setPicking] = useState(false);

  // The user's own choice comes first, then the country that the hook knows. `||` also passes over
  // an empty string, so the button is not left blank but asks for a choice.
  const region = chosen ? nameOf(chosen) : country || t.select;
  // Empty in every state but `known`, which is how `call` learns that there is nothing to dial.
  const number = shown.is === 'known' ? shown.number : '';
  // Waits for the clipboard before it speaks, so the message of success follows a finished copy.
  const copy = async (what: string) => {
    await clipboard.copy(what);
    alert(t.success, t['phone-copied']);
  };
  // Takes the number as it is displayed, and `dialAddress` makes the address: "1800 599 0019"
  // becomes "tel:18005990019".
  const dial = async (what: string) => {
    // A truthy answer means that the address was opened, and nothing more is said. Otherwise the
    // alert below lets the user take the number to another phone.
    if (await openAddress(dialAddress(what))) return;
    // Copies `what` and not the address, so the user gets the number with its spaces and without
    // "tel:".
    alert(t['call-not-supported'], t['unable-to-initiate-call'], [
      { text: t['copy-number'], onPress: () => copy(what) },
      { text: t.ok, style: 'cancel' },
    ]);
  };
  // Runs at the end of a swipe, in whatever state the number is. It may come while the number is
  // still loading, so it must not rely on there being one.
  const call = () => {
    if (number) return dial(number);
    // Offer the number that works everywhere: help stays one press away.
    alert(t.error, t['no-phone-select-country'], [
      { text: t.ok, style: 'cancel' },
      { text: anywhere(t), onPress: () => dial(ANYWHERE) },
    ]);
  };

  // The swipe stands outside the `ScrollView`, so scrolling the cards does not move it. The picker
  // is rendered even when closed, since it holds the search text between openings. It gets the
  // same `retry` as the number's row.
  return (
    <Page title={<BarTitle style={styles.title}>{t.hotline}</BarTitle>}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Card style={[styles.card, styles.emergency]}>
          <View style={styles.sign}>
            <Ionicons name="call" size={26} color={COLORS.blueDark} />
          </View>
          <View style={styles.grow}>
            <BoldText size={18} color={COLORS.textColorDark}>
              {t['emergency-support']}
            </BoldText>
            <DefaultText size={14} color={PALETTE.gray[600]}>
              {t['support-247-assistance']}
            </DefaultText>
          </View>
        </Card>

        <Card style={styles.card}>
          <DefaultText size={13} color={PALETTE.gray[600]}>
            {t['current-region']}
          </DefaultText>
          <Press accessibilityLabel={region} onPress={() => setPicking(true)} style={styles.region}>
            <Feather name="globe" size={20} color={COLORS.blueDark} />
            <BoldText size={16} color={COLORS.textColorDark} style={styles.grow}>
              {region}
            </BoldText>
            <Feather name="chevron-down" size={20} color={PALETTE.gray[500]} />
          </Press>
          <View style={styles.number}>
            <NumberRow shown={shown} texts={t} copy={copy} dial={dial} retry={retry} />
          </View>
        </Card>
      </ScrollView>
      <View style={styles.swipe}>
        <DefaultText size={14} color={PALETTE.gray[600]} style={styles.centred}>
          {t['swipe-to-call-emergency']}
        </DefaultText>
        <SwipeToCall text={t['swipe-to-call']} label={t['swipe-to-call-emergency']} onCall={call} />
        <HomeBarGap />
      </View>
      <CountryPicker
        isOpen={isPicking}
        close={() => setPicking(false)}
        texts={t}
        countries={countries.data}
        error={countries.failureReason}
        retry={retry}
        chosen={chosen}
        onChoose={choose}
      />
    </Page>
  );
}

interface NumberProps {
  /**
   * `is` tells the states apart: `number` can be read only under `known`, and `error` only under
   * `failed`.
   */
  shown: HotlineNumber;
  texts: HotlineTexts;
  /**
   * The page passes async functions for this and for `dial`. The row starts them and does not
   * wait, as they report to the user by alerts of their own.
   */
  copy: (number: string) => void;
  dial: (number: string) => void;
  retry: () => void;
}

/**
 * There is no default case. `ReactNode` admits undefined, so a new state in `HotlineNumber` may
 * pass the compiler and leave the row empty: give it a case here.
 */
function NumberRow({ shown, texts: t, copy, dial, retry }: NumberProps): ReactNode {
  switch (shown.is) {
    // The number itself is a button that dials, beside the one that copies.
    case 'known':
      return (
        <>
          <Press onPress={() => dial(shown.number)} style={styles.digits}>
            <BoldText size={28} color={COLORS.textColorDark}>
              {shown.number}
            </BoldText>
          </Press>
          <Press accessibilityLabel={t.copy} onPress={() => copy(shown.number)} style={styles.copy}>
            <Feather name="copy" size={16} color={COLORS.blueDark} />
            <BoldText size={14} color={COLORS.blueDark}>
              {t.copy}
            </BoldText>
          </Press>
        </>
      );
    // No other number is offered here yet, but a swipe in the meantime brings up the alert that
    // has one.
    case 'loading':
      return (
        <ActivityIndicator
          size="large"
          color={COLORS.blueDark}
          accessibilityLabel={t.loading}
          style={styles.grow}
        />
      );
    // Asking again may help, but it takes time, so the number that works everywhere stands right
    // below the retry.
    case 'failed':
      return (
        <View style={styles.instead}>
          <RetryLine error={shown.error} retry={retry} />
          <CallAnywhere texts={t} dial={dial} />
        </View>
      );
    // Nothing failed: the country just has no number. So there is no retry, and what is left is
    // another country or `ANYWHERE`.
    case 'missing':
      return (
        <View style={styles.instead}>
          <View style={styles.missing}>
            <Feather name="info" size={20} color={PALETTE.gray[500]} />
            <DefaultText size={14} color={PALETTE.gray[600]} style={styles.grow}>
              {t['no-phone-available']}
            </DefaultText>
          </View>
          <CallAnywhere texts={t} dial={dial} />
        </View>
      );
  }
}

/**
 * A function because the words depend on the language in use. The alert in `call` and the button
 * below share it, so both show the digits that will be dialled.
 */
const anywhere = (t: HotlineTexts) => `${t['emergency-support']}: ${ANYWHERE}`;

/** Stands in for a number that is not known. */
const CallAnywhere = ({ texts, dial }: Pick<NumberProps, 'texts' | 'dial'>) => (
  <FormButton isOutlined icon="call" label={anywhere(texts)} onPress={() => dial(ANYWHERE)} />
);

/**
 * The cards share a line once there is room for two of 280 with the gap and the padding, that is
 * from 560 plus three times `SPACE.lg`. On less they wrap, and `flexGrow` widens each to the full
 * line.
 */
const styles = StyleSheet.create({
  // As far from the right edge as from the chevron, so that it stands in the middle.
  title: { textAlign: 'center', paddingRight: 45 - SPACE.lg },
  // On a phone's side the cards stand beside each other, so that the number is in sight at once.
  content: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.lg,
    padding: SPACE.lg,
    paddingBottom: SPACE.sm,
  },
  card: { flexGrow: 1, flexBasis: 280 },
  // Low, so that a small phone has room for the numbers.
  emergency: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  sign: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.blue[50],
  },
  centred: { textAlign: 'center' },
  region: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  grow: { flex: 1 },
  // No part of a number is ever cut off: on a small phone the button moves under it.
  digits: { flexGrow: 1, minHeight: TOUCH, justifyContent: 'center' },
  instead: { flex: 1, gap: SPACE.md },
  missing: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  number: {
    minHeight: 72,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: SPACE.md,
    marginTop: SPACE.sm,
    paddingTop: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  copy: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.blue[50],
  },
  // On a small phone the cards scroll, and the way to call stays in sight.
  page: { flexGrow: 0 },
  swipe: {
    alignItems: 'center',
    gap: SPACE.sm,
    padding: SPACE.lg,
    paddingTop: SPACE.sm,
  },
});
