/*
 * Offers a button for each kind of message: short, long, failure with an action, one above an open
 * modal, and the system's alert. The buttons call the functions that screens call, and a
 * SnackbarHost elsewhere does the drawing. Only the modal needs state here.
 */
import { useState } from 'react';
import { alert } from '../core/platform/alert';
import { Sample } from '../kit/Sample';
import { FormButton } from './FormButton';
import { ModalLayout } from './ModalLayout';
import { showFailure, showSnackbar } from './snackbar';

/**
 * One width for the buttons of the first sample, whatever the length of their labels.
 */
const wide = { width: 260 } as const;

/**
 * Retry shows a second snackbar from within the first one's action. This works because the bar
 * closes itself before it runs the action. The alert's two choices have no handler, so either just
 * dismisses it.
 */
export function SnackbarKit() {
  // The modal gets the setter itself and so can close on its own; the snackbar shown from inside
  // should appear over it.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Sample name="FormButton: snackbars">
        <FormButton
          label="Short"
          style={wide}
          onPress={() => showSnackbar('Copied to the clipboard')}
        />
        <FormButton
          label="Long, of several lines"
          style={wide}
          onPress={() =>
            showSnackbar(
              'Your expert is still in another session. We will let you know as soon as the room opens.',
              { long: true },
            )
          }
        />
        {/* Stays free of all of them. */}
        <FormButton
          label="Success"
          style={wide}
          onPress={() => showSnackbar('Your entry is saved')}
        />
        <FormButton
          label="Error with an action"
          style={wide}
          onPress={() =>
            showFailure('Could not send the file', {
              action: { label: 'Retry', onPress: () => showSnackbar('Sent') },
            })
          }
        />
      </Sample>
      <Sample name="FormButton: above an open modal">
        <FormButton label="Open" onPress={() => setOpen(true)} />
        <ModalLayout modalVisible={isOpen} changeVisibility={setOpen}>
          <Sample name="Modal">
            <FormButton label="Show" onPress={() => showSnackbar('Seen above the modal')} />
          </Sample>
        </ModalLayout>
      </Sample>
      <Sample name="FormButton: system alert">
        <FormButton
          label="Alert"
          onPress={() =>
            alert('Leave the session?', 'Your expert is still there.', [
              { text: 'Stay', style: 'cancel' },
              { text: 'Leave', style: 'destructive' },
            ])
          }
        />
      </Sample>
    </>
  );
}
