/*
 * Shows a client's billing type and insurance records, and opens the insurance form for a new or
 * an existing record. Two pieces of state drive it: the choice of country, language and template,
 * and the current opening of the form. The choice is made in a card of its own that reports each
 * change upwards, and the form receives it along with the entry. The form is drawn beside the
 * list, not inside it, so it stays mounted even if the list gives way to a failure.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { NotLoaded, RetryLine, useFreshQuery } from '../../../ui/Loaded';
import { FooterLoader } from '../../../ui/loaders';
import { NoRows } from '../../../ui/NoRows';
import { Press } from '../../../ui/Press';
import { Skeleton } from '../../../ui/Skeleton';
import { BoldText, DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { getInsuranceTemplate } from '../api';
import type { InsuranceRecordSummary } from '../ehrRecords';
import { InsuranceFormModal } from './InsuranceFormModal';
import { clientQuery, insuranceQuery, listsQuery } from './queries';

/** One opening of the form; without an entry it is for a new record. */
interface Opening {
  /**
   * Set from the pressed record. An empty object is still an opening, namely for a new record;
   * undefined in the state means that no form is open.
   */
  entryId?: number;
}

/** How the client pays, and the insurance records. */
export function BillingTab({ clientId }: { clientId: number }) {
  // Not waited for: until the client is there, or if no billing type is stored, the line reads N/A
  // while the records load on their own.
  const client = useQuery(clientQuery(clientId));
  const records = useQuery(insuranceQuery(clientId));
  useFreshQuery(records);
  // Lives here and not in TemplateChoice because the form needs it too. No template is chosen at
  // first, and the button for a new record stays hidden until one is.
  const [choice, setChoice] = useState<Choice>({ country: 'all', language: 'en' });
  // Each press stores a new object, and its identity tells one opening from the next. If a late
  // answer from record 3 calls its onClose while record 8 is open, the objects differ and 8 stays
  // open.
  const [opening, setOpening] = useState<Opening>();

  // A failure takes over only when there is nothing to show; records read earlier stay visible if
  // a new read fails. An empty list and a list still loading are kept apart, so "No insurance
  // records found" appears only after an answer.
  return (
    <>
      {records.isError && !records.data ? (
        <NotLoaded query={records} />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <Card>
            <DefaultText size={14}>
              {'Billing Type: '}
              <BoldText size={14}>{client.data?.billing_type || 'N/A'}</BoldText>
            </DefaultText>
          </Card>
          <TemplateChoice choice={choice} onChange={setChoice} onAdd={() => setOpening({})} />
          <BoldText size={16} accessibilityRole="header">
            Insurance Records
          </BoldText>
          {records.data?.map((record) => (
            <RecordCard
              key={record.id}
              record={record}
              onPress={() => setOpening({ entryId: record.id })}
            />
          ))}
          {!records.data && <FooterLoader />}
          {records.data?.length === 0 && <NoRows text="No insurance records found" />}
        </ScrollView>
      )}
      {opening && (
        <InsuranceFormModal
          clientId={clientId}
          templateId={choice.template}
          countryShortCode={choice.country}
          languageCode={choice.language}
          entryId={opening.entryId}
          // An answer may come when another record is open already.
          onClose={() => setOpening((now) => (now === opening ? undefined : now))}
        />
      )}
    </>
  );
}

/**
 * The country 'all' and a missing template are both valid here.
 */
interface Choice {
  country: string;
  language: string;
  template?: number;
}

/**
 * The card holds no choice of its own: onChange must receive the whole object, so each menu
 * spreads the current choice and replaces one part.
 */
interface ChoiceProps {
  choice: Choice;
  onChange: (choice: Choice) => void;
  onAdd: () => void;
}

/** On which form a new record is written. */
function TemplateChoice({ choice, onChange, onAdd }: ChoiceProps) {
  const { country, language, template } = choice;
  const lists = useQuery(listsQuery);
  // Country and language are part of the key, so changing either asks for another list of
  // templates, and a list read before comes from the cache.
  const templates = useQuery({
    queryKey: ['getInsuranceTemplate', country, language],
    queryFn: () => getInsuranceTemplate(country, language),
  });
  // Empty until the lists arrive. The country menu can be drawn at once all the same, because its
  // entry for all countries is added by hand.
  const countries = (lists.data?.countries ?? []).map(({ name, short_code }) => ({
    label: name,
    value: short_code,
  }));
  // Shared by the two queries of this card, so that a failure takes one line with a retry and not
  // the whole tab.
  const failed = (error: Error, retry: () => void) => <RetryLine error={error} retry={retry} />;
  // The language menu waits for its list, with a skeleton of the same width in its place. The
  // template menu appears only for a list with entries. Its value is turned into a number, so an
  // empty value becomes 0, which hides the button just as no template does.
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        {lists.data ? (
          <InputDropMenu
            label="Language"
            options={lists.data.languages.map(({ name, code }) => ({ label: name, value: code }))}
            value={language}
            onChange={(language) => onChange({ ...choice, language })}
            style={styles.half}
          />
        ) : (
          <View style={styles.half}>
            <Small poppins>Language</Small>
            <NotLoaded query={lists} waiting={<Skeleton style={styles.block} />} failed={failed} />
          </View>
        )}
        <InputDropMenu
          label="Country"
          options={[{ label: 'All Country', value: 'all' }, ...countries]}
          value={country}
          onChange={(country) => onChange({ ...choice, country })}
          style={styles.half}
        />
      </View>
      {templates.isError && !templates.data && <NotLoaded query={templates} failed={failed} />}
      {templates.data && templates.data.length > 0 && (
        <InputDropMenu
          label="Template"
          placeholder="Select Template"
          options={templates.data.map(({ id, name }) => ({ label: name, value: id }))}
          value={template}
          onChange={(id) => onChange({ ...choice, template: Number(id) })}
        />
      )}
      {template ? <FormButton label="+ Add New" onPress={onAdd} /> : null}
    </Card>
  );
}

interface RecordProps {
  record: InsuranceRecordSummary;
  onPress: () => void;
}

/**
 * The whole card is the button; the pencil is only a sign. The date follows the locale and time
 * zone of the device, and is left out when the record has none.
 */
const RecordCard = ({ record: { template_name, submitted_at }, onPress }: RecordProps) => (
  <Press onPress={onPress}>
    <Card style={styles.record}>
      <View style={styles.half}>
        <BoldText size={14}>{template_name}</BoldText>
        {submitted_at ? (
          <DefaultText size={13} color={PALETTE.gray[600]}>
            {`Submitted: ${new Date(submitted_at).toLocaleDateString()}`}
          </DefaultText>
        ) : null}
      </View>
      <MaterialIcons name="edit" size={20} color={COLORS.blueDark} />
    </Card>
  </Press>
);

/**
 * In half, minWidth 0 lets a column shrink below the width of its content, so a long name cannot
 * push its neighbour out of the row.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.lg },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.lg },
  half: { flex: 1, minWidth: 0 },
  block: { height: TOUCH },
  record: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
});
