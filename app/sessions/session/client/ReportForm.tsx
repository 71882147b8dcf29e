import { StyleSheet, View } from 'react-native';
import { DefaultText, H3 } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { CommentField, SubmitRow } from '../CommentField';
import type { Verdict } from './useVerdict';

/** A client says that a session did not take place, and what happened instead. */
export function ReportForm({ verdict, onCancel }: { verdict: Verdict; onCancel: () => void }) {
  const { text = '', write, discard } = verdict.draft;
  if (verdict.isReported) {
    return (
      <View style={styles.sent}>
        <H3 poppins>Response sent</H3>
        <DefaultText size={14}>Updates will be posted here.</DefaultText>
      </View>
    );
  }
  return (
    <View style={styles.form}>
      <H3 poppins>Report issue</H3>
      <CommentField
        autoFocus
        accessibilityLabel="What happened"
        placeholder="Provider additional information"
        value={text}
        onChangeText={write}
      />
      <SubmitRow
        isBusy={verdict.isBusy}
        onCancel={() => {
          discard();
          onCancel();
        }}
        onSubmit={verdict.report}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.md },
  sent: { alignItems: 'center', gap: SPACE.sm, paddingVertical: SPACE.xl },
});
