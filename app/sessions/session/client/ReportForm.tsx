/*
 * Shows the form for reporting a session, or a confirmation once the report has been accepted.
 * `verdict.isReported` alone decides between them. The draft, the busy flag and the sending come
 * from the same verdict, so this component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { DefaultText, H3 } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { CommentForm } from '../CommentField';
import type { Verdict } from './useVerdict';

/** A client says that a session did not take place, and what happened instead. */
export const ReportForm = ({ verdict, onClose }: { verdict: Verdict; onClose: () => void }) =>
  verdict.isReported ? (
    <View style={styles.sent}>
      <H3 poppins>Response sent</H3>
      <DefaultText size={14}>Updates will be posted here.</DefaultText>
    </View>
  ) : (
    <View style={styles.form}>
      <H3 poppins>Report issue</H3>
      <CommentForm
        label="What happened"
        draft={verdict.draft}
        isBusy={verdict.isBusy}
        onSubmit={verdict.report}
        onClose={onClose}
      />
    </View>
  );

const styles = StyleSheet.create({
  form: { gap: SPACE.md },
  sent: { alignItems: 'center', gap: SPACE.sm, paddingVertical: SPACE.xl },
});
