/*
 * Shows a picture and a message when a page has failed to load and, to a signed-in user, ways to
 * go on. Each of the two main ways takes this page off the stack, so going back does not lead to
 * the error again. A retry picks its screen by the address: pages of the own web app open in
 * WebApp by their path, others in WebView by the full address. The exit button also needs the
 * platform to allow it.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { Image, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ownWebApp } from '../../core/config/servers';
import { useParams } from '../../core/navigation/useParams';
import { backKey } from '../../core/platform/backKey';
import { isOn } from '../../core/platform/web/webBridge';
import { typedUseSelector } from '../../core/store';
import { ButtonPair } from '../../ui/ButtonPair';
import { ButtonText } from '../../ui/buttons';
import { Screen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';

/** Takes the place of a page of ours that did not come. */
export function WebViewError() {
  const { url } = useParams<'WebViewError'>();
  // Read by hook so that the picture follows a rotation or a resized window: 390 by 800 points
  // give a picture box of 234 by 160.
  const { width, height } = useWindowDimensions();
  const navigation = useNavigation();
  const isSignedIn = typedUseSelector(({ token }) => Boolean(token));

  /** Back to it, or in the place of this page where that was the home. */
  function goHome() {
    // A missing state counts as no Home beneath, and then this page is replaced.
    const isBeneath = navigation.getState()?.routes.some(({ name }) => name === 'Home');
    // With pop the stack goes back to the Home that is there; without it a second one could be
    // pushed on top.
    if (isBeneath) navigation.navigate('Home', undefined, { pop: true });
    else navigation.dispatch(StackActions.replace('Home'));
  }
  // WebApp takes a path, so the server part is cut off the front: ownWebApp followed by "/tasks"
  // becomes "/tasks". Replacing mounts a new screen, which starts the load afresh.
  const retry = () =>
    navigation.dispatch(
      isOn([ownWebApp], url)
        ? StackActions.replace('WebApp', { path: url.slice(ownWebApp.length) })
        : StackActions.replace('WebView', { url }),
    );
  return (
    <Screen>
      <ScrollView contentContainerStyle={styles.content}>
        <Image
          source={require('../../images/down.png')}
          resizeMode="contain"
          style={{ width: width * 0.6, height: height * 0.2 }}
        />
        <BoldText size={16} accessibilityRole="header">
          Snap!!
        </BoldText>
        <DefaultText color={COLORS.textColorMid} style={styles.text}>
          {`We ran into some issues while loading this page. Please try again later${
            isSignedIn ? ' or you can use the quicklinks below.' : ''
          }`}
        </DefaultText>
        {isSignedIn && (
          <>
            <ButtonPair
              no={{ label: 'Go to Home', onPress: goHome }}
              yes={{ label: 'Try again', onPress: retry }}
            />
            {backKey.canExit && <ButtonText text="Exit" handleChange={backKey.exitApp} />}
          </>
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
  },
  text: { maxWidth: 320, textAlign: 'center' },
});
