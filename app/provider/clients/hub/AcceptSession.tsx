/*
 * Shows an expert the invite of a client as a numbered list of facts, with one button that opens
 * the accept link in the web view and one that goes back. The outer component takes the item from
 * the route's params and shows a loader while there is none. The inner one parses the item's
 * message, which is JSON in a text, and draws the card from it.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { safeParse } from '../../../core/flow/json';
import { record, text } from '../../../core/kinds';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { Disc } from '../../../ui/Disc';
import { FormButton } from '../../../ui/FormButton';
import { LoadingFullScreen } from '../../../ui/loaders';
import { Page } from '../../../ui/Page';
import { Portrait } from '../../../ui/Portrait';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';
import { useGoBack } from '../../../ui/useGoBack';

/**
 * The keys double as labels: `gender` is shown as "Gender:", so renaming one changes both what is
 * read from the message and what the expert sees.
 */
const facts = { gender: text, language: text, issues: text, country: text, plan: text };
/**
 * The link is kept out of `facts` because it is for the button, not for the list.
 */
const details = record({ ...facts, acceptLink: text });

/** What a client needs who looks for an expert. The invite is accepted on a web page. */
export function AcceptSession() {
  // The route may be opened without params, hence the `?.`.
  const item = useParams<'AcceptSession'>()?.item;
  return (
    <Page title={null}>
      {item ? <Invitation message={item.message_data} /> : <LoadingFullScreen />}
    </Page>
  );
}

function Invitation({ message }: { message: string }) {
  // A message that cannot be read gives the fallback record, so the card is still drawn. Taking
  // `acceptLink` out first keeps it from becoming a numbered line, since all that remains in
  // `told` is listed.
  const { acceptLink, ...told } = details.read(safeParse(message)) ?? details.otherwise();
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card style={styles.card}>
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
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: SPACE.lg },
  card: { gap: SPACE.sm },
  middle: { alignSelf: 'center' },
  intro: { marginVertical: SPACE.md, textDecorationLine: 'underline' },
  buttons: { marginTop: 50, gap: SPACE.md },
  back: { alignSelf: 'center', width: 125 },
});
