import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { messageOf } from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { Picture } from '../../../core/platform/picture';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { KeyboardFoot } from '../../../ui/KeyboardFoot';
import { Page } from '../../../ui/Page';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { BoldText, TextRegular } from '../../../ui/text';
import { FILL, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { useUnsaved } from '../../../ui/useUnsaved';
import { uploadSignature } from '../api';
import { signatureQuery } from '../queries';
import { type Pad, SignaturePad } from './SignaturePad';

/** An expert draws the signature that stands on prescriptions. */
export function SignatureScreen() {
  const leave = useLeave();
  const { height } = useSafeAreaFrame();
  const { top, bottom } = useSafeAreaInsets();
  const pad = useRef<Pad>(null);
  const [signature, setSignature] = useState<string>();
  const [isDrawing, setDrawing] = useState(false);
  // A signature begins at the left edge, where an iPhone's swipe back begins, too.
  useUnsaved(true);

  /** As the last stroke left it, which is what the preview shows: a phone that is turned draws it smaller. */
  const drawing = useRef<Promise<string>>(undefined);
  const preview = async () => {
    setDrawing(false);
    const drawn = pad.current?.draw();
    drawing.current = drawn;
    // Only submitting tells what went wrong.
    const image = await drawn?.catch(() => undefined);
    // An older answer of the pad would bring back what is gone.
    if (drawn === drawing.current) setSignature(image);
  };
  const clear = () => {
    drawing.current = undefined;
    pad.current?.clear();
    setSignature(undefined);
  };

  const upload = useChange({
    mutationFn: async (drawn: Promise<string>) => uploadSignature(await drawn),
    onSuccess: () => {
      showSnackbar('Signature uploaded successfully.');
      leave();
    },
    onError: (error) => showFailure(`Signature upload failed: ${messageOf(error)}`),
    // Also after a failure: the new one may stand by now, and nobody is to issue it with the old one in sight.
    onSettled: () => void queryClient.resetQueries({ queryKey: signatureQuery.queryKey }),
  });
  const submit = () => {
    const drawn = drawing.current;
    if (!drawn) showFailure('Please provide a signature before submitting.');
    else upload.mutate(drawn.catch(() => pad.current?.draw() ?? drawn));
  };

  return (
    <Page title="Add Signature">
      {/* Nothing moves under the finger that signs. */}
      <ScrollView scrollEnabled={!isDrawing} contentContainerStyle={styles.content}>
        <View>
          <BoldText size={16} accessibilityRole="header">
            Draw your signature below
          </BoldText>
          <TextRegular poppins size={13} color={PALETTE.gray[600]}>
            This signature will be used on prescriptions/notes
          </TextRegular>
        </View>
        <Card style={styles.pad}>
          <SignaturePad
            ref={pad}
            height={Math.round((height - top - bottom) * 0.4)}
            onStart={() => setDrawing(true)}
            onEnd={() => void preview()}
          />
        </Card>
        <FormButton isOutlined label="Clear" onPress={clear} style={styles.clear} />
        <BoldText size={14}>Preview:</BoldText>
        <View style={styles.preview}>
          {signature && (
            <Picture
              source={{ uri: signature }}
              contentFit="contain"
              accessibilityLabel="Preview of your signature"
              style={FILL}
            />
          )}
        </View>
      </ScrollView>
      <KeyboardFoot>
        <FormButton
          label={upload.isPending ? 'Submitting...' : 'Submit'}
          disabled={upload.isPending}
          onPress={submit}
        />
      </KeyboardFoot>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg },
  pad: { padding: 0, overflow: 'hidden' },
  clear: { alignSelf: 'flex-start', minWidth: 120 },
  preview: { height: 100, borderRadius: RADIUS.md, overflow: 'hidden', backgroundColor: 'white' },
});
