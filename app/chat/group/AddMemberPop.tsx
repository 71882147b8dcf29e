/*
 * Asks for a name and an e-mail address and sends an invite to the group. Each render works out
 * the first fault of the two fields, and `useCheck` says which field to mark. The button and the
 * submit key of the email field both go through `submit`, which sends only when the check passes;
 * success closes the dialog.
 */
import { useState } from 'react';
import { Dialog } from '../../ui/Dialog';
import { FormButton } from '../../ui/FormButton';
import { emailRegex } from '../../ui/inputs/emailRegex';
import { InputText } from '../../ui/inputs/InputText';
import { BoldText, Small } from '../../ui/text';
import { PALETTE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useStill } from '../../ui/useStill';
import { type RoomId, sendInvite } from './api';
import { formBox } from './formBox';

/**
 * Names one fault at a time, and the order decides which: with both fields empty the user is told
 * about the email first, and about the name once an email is there.
 */
function faultOf(name: string, email: string): Problem<'name' | 'email'> | undefined {
  if (!email) return { field: 'email', text: 'Please enter the email' };
  if (!name) return { field: 'name', text: 'Please enter the name' };
  // Comes last, so an empty address gets its own message above instead of being called malformed.
  if (!emailRegex.test(email)) return { field: 'email', text: 'Please enter a vaild email' };
  return undefined;
}

/** Invites one person to the group by e-mail. */
export function AddMemberPop({ roomId, onClose }: { roomId: RoomId; onClose: () => void }) {
  const [name, setName] = useState('');
  const [email, setEmail] = useState('');
  // A failure leaves the dialog open with both fields as they were, so the user can send again
  // without typing anew.
  const invite = useChange({
    lost: 'The invite was not sent',
    // Trimmed only on the way out: ' Ann ' stays in the field as typed and is sent as 'Ann'.
    mutationFn: () => sendInvite({ name: name.trim(), email: email.trim(), roomId }),
  });
  const still = useStill(invite.isPending);

  const check = useCheck(faultOf(name, email));
  const submit = () => {
    // Not when the dialog was left meanwhile: another one may be open by then.
    if (check.passes()) invite.mutate(undefined, { onSuccess: onClose });
  };

  return (
    <Dialog onClose={onClose} style={formBox}>
      <BoldText size={17} accessibilityRole="header">
        Invite member
      </BoldText>
      <Small poppins color={PALETTE.gray[500]}>
        Please enter email of the member you wish to add to this chat room
      </Small>
      <InputText
        label="Name"
        autoComplete="off"
        value={name}
        wrong={check.wrong('name')}
        onChangeText={setName}
        viewStyle={still}
      />
      <InputText
        label="Email"
        autoComplete="off"
        autoCapitalize="none"
        keyboardType="email-address"
        value={email}
        wrong={check.wrong('email')}
        onChangeText={setEmail}
        onSubmitEditing={submit}
        viewStyle={still}
      />
      <FormButton label="Send Invite" isBusy={invite.isPending} onPress={submit} />
    </Dialog>
  );
}
