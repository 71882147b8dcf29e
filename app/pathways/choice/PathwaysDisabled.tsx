/*
 * Tells users that pathways are not switched on for them and gives them two ways on: the contact
 * page in a web view, or the home screen. It loads nothing and takes no props, so it can stand in
 * for a pathway screen without any preparation.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { sites } from '../../core/config/servers';
import { Disc } from '../../ui/Disc';
import { FormButton } from '../../ui/FormButton';
import { Screen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, COLUMN, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';

/** In place of the pathway screens, for users whose organisation has not switched them on. */
export function PathwaysDisabled() {
  const navigation = useNavigation();
  // Used for the way home in place of a plain navigate, with 'Home' named as the destination.
  const leave = useLeave();
  // The card sits in a scroll view because large letters or a low screen can make it taller than
  // the window; both buttons must stay within reach then.
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={styles.centre}>
        <View style={styles.card}>
          <Disc size={72} color={PALETTE.orange[100]}>
            <Ionicons name="lock-closed" size={32} color={PALETTE.orange[500]} />
          </Disc>
          <BoldText
            size={20}
            color={COLORS.textColorDark}
            accessibilityRole="header"
            style={styles.text}
          >
            Pathways Not Enabled
          </BoldText>
          <DefaultText size={14} color={PALETTE.gray[600]} style={styles.text}>
            It seems your organization hasn't enabled pathways for your account yet.
          </DefaultText>
          <View style={styles.info}>
            <DefaultText size={13} color={PALETTE.blue[800]}>
              Pathways help you follow expert-designed journeys. You can still access other features
              or contact support for assistance.
            </DefaultText>
          </View>
          <FormButton
            label="Contact Support"
            onPress={() => navigation.navigate('WebView', { url: `${sites.content}/contact-us/` })}
            style={styles.button}
          />
          <FormButton
            isOutlined
            label="Back to Home"
            onPress={() => leave('Home')}
            style={styles.button}
          />
        </View>
      </ScrollView>
    </Screen>
  );
}

/**
 * flexGrow lets the content fill the window so that justifyContent can centre the card, yet still
 * grow beyond it and scroll; a fixed flex of 1 would hold it to the window's height. The card
 * centres its children, so the buttons need alignSelf 'stretch' to take its whole width.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  centre: { ...COLUMN, flexGrow: 1, justifyContent: 'center', padding: SPACE.xl },
  card: {
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  text: { textAlign: 'center' },
  info: { padding: SPACE.md, borderRadius: RADIUS.md, backgroundColor: PALETTE.blue[50] },
  button: { alignSelf: 'stretch' },
});
