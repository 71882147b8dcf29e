/*
 * Shows the saved answers for one service, without a way to change them in place. They are read
 * with the query from the form's own hook module. Where nothing is saved, a notice takes the place
 * of the list; its action and the "Edit" button both open the same form.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { Page } from '../../ui/Page';
import { DefaultText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import type { AnswerItem } from '../records';
import { storedQueries } from './usePreferenceForm';

/** What a client has answered for a service. */
export function ViewPreference() {
  const { service_id } = useParams<'ViewPreference'>();
  const navigation = useNavigation();
  const saved = useQuery(storedQueries(service_id).preferences);
  const edit = () => navigation.navigate('PreferenceForm', { service_id });
  // The service's name joins the title once the saved answers have arrived. A load can also
  // succeed with nothing saved, hence the second check on `data` inside `Loaded`.
  return (
    <Page title={saved.data?.service ? `${saved.data.service} Preferences` : 'Preferences'}>
      <Loaded query={saved}>
        {(data) =>
          data ? (
            <>
              <ScrollView style={styles.fill} contentContainerStyle={styles.list}>
                {data.preference.map(({ name, value }) => (
                  <Card key={name}>
                    <Small poppins color={PALETTE.gray[500]}>{`${name}:`}</Small>
                    <DefaultText size={16}>{wordsOf(value)}</DefaultText>
                  </Card>
                ))}
              </ScrollView>
              <KeyboardFoot>
                <FormButton label="Edit" onPress={edit} />
              </KeyboardFoot>
            </>
          ) : (
            <Notice
              icon="information-circle-outline"
              title="Preferences not found"
              action={{ label: 'Add preferences?', onPress: edit }}
            />
          )
        }
      </Loaded>
    </Page>
  );
}

/**
 * An empty list gives "None", as joining nothing yields an empty text. A single answer that is
 * null or missing gives "No Preference". Two items, one named Sleep and one with only the value 3,
 * give "Sleep, 3".
 */
function wordsOf(value: AnswerItem | AnswerItem[] | undefined): string {
  if (Array.isArray(value)) return value.map(nameOf).join(', ') || 'None';
  return (value && nameOf(value)) || 'No Preference';
}

/**
 * An empty name counts as missing too, and then the value itself is shown.
 */
const nameOf = (item: AnswerItem) => item.name || String(item.value);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { gap: SPACE.sm, padding: SPACE.lg },
});
