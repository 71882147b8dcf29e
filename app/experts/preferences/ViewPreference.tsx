import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { useParams } from '../../core/navigation/useParams';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Press } from '../../ui/Press';
import { HomeBarGap, Screen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { SPACE, TOUCH } from '../../ui/theme';
import type { AnswerItem } from '../records';
import { storedQueries } from './usePreferenceForm';

/** What a client has answered for a service. */
export function ViewPreference() {
  const { service_id } = useParams<'ViewPreference'>();
  const navigation = useNavigation();
  const saved = useQuery(storedQueries(service_id).preferences);
  const edit = () => navigation.navigate('PreferenceForm', { service_id });
  return (
    <Screen style={styles.screen}>
      <TitleBar title={saved.data?.service ? `${saved.data.service} Preferences` : 'Preferences'} />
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
              <FormButton label="Edit" onPress={edit} style={styles.edit} />
              <HomeBarGap />
            </>
          ) : (
            <View style={styles.none}>
              <Ionicons name="information-circle-outline" size={56} color={COLORS.blueLight} />
              <DefaultText size={16}>Preferences not found</DefaultText>
              <Press accessibilityRole="link" onPress={edit} style={styles.link}>
                <BoldText size={16} color={COLORS.blueDark}>
                  Add preferences?
                </BoldText>
              </Press>
            </View>
          )
        }
      </Loaded>
    </Screen>
  );
}

function wordsOf(value: AnswerItem | AnswerItem[] | undefined): string {
  if (Array.isArray(value)) return value.map(nameOf).join(', ') || 'None';
  return (value && nameOf(value)) || 'No Preference';
}

const nameOf = (item: AnswerItem) => item.name || String(item.value);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  fill: { flex: 1 },
  list: { gap: SPACE.sm, padding: SPACE.lg },
  edit: { margin: SPACE.lg, marginTop: 0 },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.md },
  link: { minHeight: TOUCH, justifyContent: 'center' },
});
