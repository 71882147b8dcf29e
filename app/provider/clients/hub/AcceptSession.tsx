import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { safeParse } from '../../../core/flow/json';
import { record, text } from '../../../core/kinds';
import { useParams } from '../../../core/navigation/useParams';
import { CompactHeader } from '../../../ui/CompactHeader';
import { Disc } from '../../../ui/Disc';
import { FormButton } from '../../../ui/FormButton';
import { LoadingFullScreen } from '../../../ui/loaders';
import { Portrait } from '../../../ui/Portrait';
import { Screen } from '../../../ui/Screen';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLUMN, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { useGoBack } from '../../../ui/useGoBack';

const facts = { gender: text, language: text, issues: text, country: text, plan: text };
const details = record({ ...facts, acceptLink: text });

/** A client looks for an expert. Whoever wants to care for them accepts on a web page. */
export function AcceptSession() {
  const item = useParams<'AcceptSession'>()?.item;
  return (
    <Screen style={styles.screen}>
      <CompactHeader style={styles.bar} />
      {item ? <Invitation message={item.message_data} /> : <LoadingFullScreen />}
    </Screen>
  );
}

function Invitation({ message }: { message: string }) {
  const { acceptLink, ...told } = details.read(safeParse(message)) ?? details.otherwise();
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.box}>
        <Disc size={72} color={PALETTE.blue[50]} style={styles.middle}>
          <Portrait size={46} />
        </Disc>
        <DefaultText size={15} style={styles.intro}>
          A client needs help with following details:
        </DefaultText>
        {Object.entries(told).map(([fact, value], i) => (
          <DefaultText key={fact} size={15}>
            <BoldText size={15}>
              {`${i + 1}. ${fact.charAt(0).toUpperCase()}${fact.slice(1)}:`}
            </BoldText>
            {` ${value}`}
          </DefaultText>
        ))}
        <View style={styles.buttons}>
          <FormButton
            label="Accept Invite"
            onPress={() => navigation.navigate('WebViewHeader', { url: acceptLink })}
          />
          <FormButton isOutlined label="Go Back" onPress={goBack} style={styles.back} />
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  bar: { minHeight: 50, borderBottomLeftRadius: RADIUS.lg, borderBottomRightRadius: RADIUS.lg },
  page: { ...COLUMN, padding: SPACE.lg },
  box: {
    gap: SPACE.sm,
    padding: SPACE.lg,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
  },
  middle: { alignSelf: 'center' },
  intro: { marginVertical: SPACE.md, textDecorationLine: 'underline' },
  buttons: { marginTop: 50, gap: SPACE.md },
  back: { alignSelf: 'center', width: 125 },
});
