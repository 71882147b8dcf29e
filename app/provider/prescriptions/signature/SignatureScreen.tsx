import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { messageOf } from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { Picture } from '../../../core/platform/picture';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { KeyboardFoot } from '../../../ui/KeyboardFoot';
import { Screen } from '../../../ui/Screen';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { TitleBar } from '../../../ui/TitleBar';
import { BoldText, TextRegular } from '../../../ui/text';
import { COLORS, COLUMN, FILL, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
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

  // Counts what has become of the drawing: an older answer of the pad would bring back what is gone.
  const turn = useRef(0);
  const preview = async () => {
    setDrawing(false);
    turn.current += 1;
    const asked = turn.current;
    // Whoever submits is told what went wrong.
    const image = await pad.current?.draw()?.catch(() => undefined);
    if (asked === turn.current) setSignature(image);
  };
  const clear = () => {
    turn.current += 1;
    pad.current?.clear();
    setSignature(undefined);
  };

  const upload = useChange({
    mutationFn: async (drawing: Promise<string>) => uploadSignature(await drawing),
    onSuccess: () => {
      showSnackbar('Signature uploaded successfully.');
      leave();
    },
    onError: (error) => showFailure(`Signature upload failed: ${messageOf(error)}`),
    // Also after a failure: the new one may stand by now, and nobody is to issue it with the old one in sight.
    onSettled: () => void queryClient.resetQueries({ queryKey: signatureQuery.queryKey }),
  });
  const submit = () => {
    const drawing = pad.current?.draw();
    if (drawing === undefined) {
      showFailure('Please provide a signature before submitting.');
    } else upload.mutate(drawing);
  };

  return (
    <Screen style={styles.screen}>
      <TitleBar title="Add Signature" />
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
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  content: { ...COLUMN, gap: SPACE.md, padding: SPACE.lg, paddingTop: SPACE.sm },
  pad: { padding: 0, overflow: 'hidden' },
  clear: { alignSelf: 'flex-start', minWidth: 120 },
  preview: { height: 100, borderRadius: RADIUS.md, overflow: 'hidden', backgroundColor: 'white' },
});
