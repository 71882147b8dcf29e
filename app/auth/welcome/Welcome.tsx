/*
 * Draws the first screen of the sign-in area: a carousel, a greeting with the app's name, a button
 * on to GetStarted and one for the language. The window's shape picks between two layouts of the
 * same three blocks, read anew at each render, so that turning the device swaps styles without
 * remounting the carousel.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { device } from '../../core/platform/device';
import { Carousel } from '../../ui/Carousel';
import { FormButton } from '../../ui/FormButton';
import { ScrollableScreen } from '../../ui/Screen';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { LanguageButton } from '../parts/LanguageButton';
import { buttonFrame } from '../parts/look';
import { welcomeTexts } from '../texts';
import { welcomeCarousel } from './carouselPictures';

/** As large as the carousel's frame. */
const whole = { flex: 1, alignSelf: 'stretch' } as const;

/**
 * Built once, when the module loads, as neither the addresses nor the fallbacks change while the
 * app runs; each render hands the carousel the same elements. The address serves as key because it
 * holds the picture's position and so differs within the list.
 */
const pictures = welcomeCarousel.map(({ src, fallback }) => (
  <ServerPicture key={src} uri={src} own={fallback} fit="contain" style={whole} />
));

export function Welcome() {
  const t = usePageTexts(welcomeTexts);
  const navigation = useNavigation();
  const { width, height } = useWindowDimensions();
  // A window of 390 by 844 gives the column, 844 by 390 the row, and a square one the row, too. In
  // a row flexGrow shares out width and no longer height, so the carousel is told its height: 0.9
  // of 390 is 351.
  const isUpright = height > width;

  return (
    <ScrollableScreen>
      <View style={isUpright ? styles.column : styles.row}>
        <Carousel
          items={pictures}
          delay={2000}
          style={isUpright ? styles.carousel : [styles.carousel, { height: height * 0.9 }]}
        />
        <View style={!isUpright && styles.textsBeside}>
          <BoldText size={22} accessibilityRole="header" style={styles.centred}>
            {t['welcome-to']}{' '}
            <BoldText size={22} color={COLORS.blueDark}>
              {device.displayName()}
            </BoldText>
          </BoldText>
          <DefaultText
            size={14}
            color={PALETTE.gray[600]}
            style={[styles.centred, styles.subheading]}
          >
            {t['welcome-subhead']}
          </DefaultText>
        </View>
        <View style={[styles.buttons, !isUpright && styles.buttonsBeside]}>
          <FormButton
            label={t['get-started']}
            onPress={() => navigation.navigate('GetStarted')}
            style={buttonFrame}
          />
          <LanguageButton hint={t['change-lang']} />
        </View>
      </View>
    </ScrollableScreen>
  );
}

/**
 * The styles named "Beside" belong to the row and stand last in their arrays, so that they win:
 * buttonsBeside takes away the top margin that parts the buttons from the text in a column.
 */
const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    padding: SPACE.xl,
    paddingBottom: SPACE.lg,
  },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xl,
    paddingHorizontal: SPACE.xl,
  },
  // With very large texts the screen scrolls and the picture keeps this much.
  carousel: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 200 },
  textsBeside: { maxWidth: '30%' },
  centred: { textAlign: 'center' },
  subheading: { marginTop: SPACE.sm },
  buttons: { marginTop: SPACE.xl, gap: SPACE.sm },
  buttonsBeside: { marginTop: 0 },
});
