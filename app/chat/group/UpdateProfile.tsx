/*
 * Edits a group's name and description and sends only the texts that really differ.
 * `useRecordForm` lays the user's changes over the loaded details; `newText` reduces those changes
 * to `news`, which decides whether the button is enabled and also makes up the request. Before
 * sending, `faultOf` checks both values as they stand in the form. After the request the details
 * are fetched anew, even if it failed, and success closes the dialog.
 */
import { StyleSheet, View } from 'react-native';
import { queryClient } from '../../core/http/queryClient';
import { Dialog } from '../../ui/Dialog';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { Tiny } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useRecordForm } from '../../ui/useRecordForm';
import { useStill } from '../../ui/useStill';
import { useUnsaved } from '../../ui/useUnsaved';
import { type GroupDetails, groupKeys, updateProfile } from './api';
import { formBox } from './formBox';

/**
 * Compared with JavaScript's string length, by which one emoji can count as two or more.
 */
const LIMITS = { name: 60, desc: 200 };

type Texts = { name: string; desc: string };

/**
 * Reports one problem at a time, the name's before the description's.
 */
function faultOf({ name, desc }: Texts, loaded: Texts): Problem<keyof Texts> | undefined {
  // A group may have none, and keep it so.
  if (loaded.name && !name.trim()) return { field: 'name', text: 'Please enter the name' };
  if (name.trim().length > LIMITS.name) {
    return { field: 'name', text: `Name must be less than ${LIMITS.name} characters` };
  }
  if (desc.trim().length > LIMITS.desc) {
    return { field: 'desc', text: `Description must be less than ${LIMITS.desc} characters` };
  }
  return undefined;
}

/** Changes the group's name and description. */
export function UpdateProfile({
  details,
  onClose,
}: {
  details: GroupDetails;
  onClose: () => void;
}) {
  // A missing text becomes an empty one, so that a field that had none and is left blank compares
  // as equal and is not sent.
  const loaded = { name: details.name ?? '', desc: details.desc ?? '' };
  // Another admin may change the group meanwhile: what the user has not touched follows.
  const { values, change, changes, hasChanges, saving } = useRecordForm(
    loaded,
    groupKeys.details(details.id),
  );
  useUnsaved(hasChanges);
  const { name, desc } = values;
  /** Blanks round it make it no other text. */
  const newText = (field: 'name' | 'desc') => {
    // With "Team" loaded, " Team " gives undefined and "Crew " gives "Crew". An untouched field
    // has no entry in `changes` and gives undefined too. A cleared description gives an empty
    // string, which counts as news and is sent.
    const text = changes[field]?.trim();
    return text === loaded[field] ? undefined : text;
  };
  const news = { name: newText('name'), desc: newText('desc') };

  const update = useChange({
    lost: 'The group was not updated',
    mutationFn: saving(() => updateProfile({ roomId: details.id, ...news })),
    onSettled: () =>
      void queryClient.invalidateQueries({ queryKey: groupKeys.details(details.id) }),
  });

  const check = useCheck(faultOf(values, loaded));
  // `onSuccess` goes to `mutate` because TanStack Query drops callbacks given there once the
  // component has unmounted. The `onSettled` given to the hook still runs then, so the details are
  // refreshed either way.
  const submit = () => {
    // Not when the dialog was left meanwhile: another one may be open by then.
    if (check.passes()) update.mutate(undefined, { onSuccess: onClose });
  };
  const still = useStill(update.isPending);

  return (
    <Dialog onClose={onClose} style={formBox}>
      <View style={still}>
        <InputText
          label="Name"
          value={name}
          wrong={check.wrong('name')}
          onChangeText={(text) => change({ name: text })}
        />
        <Count length={name.length} limit={LIMITS.name} />
      </View>
      <View style={[styles.shrink, still]}>
        <InputText
          label="Description"
          boxed
          value={desc}
          wrong={check.wrong('desc')}
          onChangeText={(text) => change({ desc: text })}
          style={styles.desc}
        />
        <Count length={desc.length} limit={LIMITS.desc} />
      </View>
      <FormButton
        label="Update"
        isBusy={update.isPending}
        disabled={news.name === undefined && news.desc === undefined}
        onPress={submit}
      />
    </Dialog>
  );
}

/**
 * It only colours: typing beyond the limit stays possible, and the check on submit is what holds
 * such a text back.
 */
const Count = ({ length, limit }: { length: number; limit: number }) => (
  <Tiny poppins color={length > limit ? PALETTE.red[600] : PALETTE.gray[500]} style={styles.count}>
    {`Characters = ${length} / ${limit}`}
  </Tiny>
);

const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  desc: { maxHeight: 160 },
  count: { marginTop: SPACE.xs, textAlign: 'right' },
});
