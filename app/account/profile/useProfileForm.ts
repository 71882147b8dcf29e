import { useEffect, useMemo, useRef, useState } from 'react';
import type { PickedFile } from '../../core/files/filePickers';
import { queryClient } from '../../core/http/queryClient';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useRecordForm } from '../../ui/useRecordForm';
import { useUnsaved } from '../../ui/useUnsaved';
import { type ProfileUser, profileKey, updateUserData, updateUserImage } from './api';
import { formOf, phoneOf, updateOf } from './profileForm';

/**
 * The profile while it is edited. Saving a picture, proving a phone number and saving the other fields
 * are three things, each of which leaves alone what the user types in the others.
 */
export function useProfileForm(user: ProfileUser) {
  const stored = useMemo(() => formOf(user), [user]);
  const { values, changes, change, saving, saved, discard } = useRecordForm(stored, profileKey);
  /** Chosen, but not on the server yet. */
  const [picture, setPicture] = useState<PickedFile>();
  const [wantsToEdit, setEditing] = useState(false);

  const phone = phoneOf(values);
  const hasNewPhone = phone !== '' && phone !== phoneOf(stored);
  // The number may have been typed while the rest was saved.
  const hasNewPhoneNow = useRef(hasNewPhone);
  useEffect(() => {
    hasNewPhoneNow.current = hasNewPhone;
  });
  const { img, phone: _, phoneCountry, ...others } = changes;
  const hasNewData = Object.keys(others).length > 0;
  useUnsaved(hasNewData || hasNewPhone || picture !== undefined);

  const reload = () => queryClient.invalidateQueries({ queryKey: profileKey });

  const sendPicture = async () => {
    if (!picture) return;
    await updateUserImage(picture);
    // The server has it now, whatever becomes of the rest.
    setPicture((now) => (now === picture ? undefined : now));
    saved({ img: picture.uri });
  };
  const sendData = saving((part) => updateUserData(updateOf(part)), 'img', 'phone', 'phoneCountry');
  const save = useChange({
    lost: 'Your profile was not saved',
    mutationFn: async () => {
      await sendPicture();
      await sendData();
    },
    onSettled: () => void reload(),
  });
  const savePicture = useChange({
    mutationFn: async () => {
      await sendPicture();
      // The fields that are being edited stay as they are.
      await updateUserData({});
    },
    onSettled: () => void reload(),
  });

  const check = useCheck(
    values.name.trim() ? undefined : { field: 'name', text: 'Name cannot be empty' },
  );
  return {
    values,
    change,
    wrong: check.wrong,
    hasNewPhone,
    // What was typed while a save ran stays open to be saved, too.
    isEditing: wantsToEdit || hasNewData || hasNewPhone,
    edit: () => setEditing(true),
    isSaving: save.isPending || savePicture.isPending,

    submit: () => {
      if (!check.passes()) return;
      save.mutate(undefined, {
        onSuccess: () => {
          setEditing(false);
          if (hasNewPhoneNow.current) {
            showSnackbar('Verify your new phone number to save it', { long: true });
          } else discard('phone', 'phoneCountry');
        },
      });
    },
    discard: () => {
      discard();
      setPicture(undefined);
      setEditing(false);
    },

    picture: {
      isPending: picture !== undefined,
      take: (next: PickedFile) => {
        setPicture(next);
        change({ img: next.uri });
      },
      save: () => savePicture.mutate(),
      discard: () => {
        setPicture(undefined);
        discard('img');
      },
    },

    /** The server has taken this number. Another may have been typed since its code was sent. */
    phoneVerified: (proven: string) => {
      if (proven === phone) saved({ phone: values.phone, phoneCountry: values.phoneCountry });
    },
    reload,
  };
}
export type ProfileEditor = ReturnType<typeof useProfileForm>;
