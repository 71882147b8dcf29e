import { useState } from 'react';
import type { PickedFile } from '../../core/files/filePickers';
import { EarlierWish } from '../../core/http/sendOnce';
import { useParams } from '../../core/navigation/useParams';
import { InputText } from '../../ui/inputs/InputText';
import { Page } from '../../ui/Page';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { refreshTeams } from '../refresh';
import { DescField, Fields } from '../widgets/Fields';
import { PictureField } from '../widgets/PictureField';
import { storeTeam } from './storeTeam';

/** An admin's form for one more team of a challenge. */
export function CreateChallengeTeam() {
  const { challengeId } = useParams<'CreateChallengeTeam'>();
  const leave = useLeave();
  const [name, setName] = useState('');
  const [desc, setDesc] = useState('');
  const [img, setImg] = useState<PickedFile>();
  useUnsaved(Boolean(name || desc || img));

  const team = { challengeId, name: name.trim(), desc: desc.trim(), img };
  const create = useChange({
    lost: 'Your team was not created',
    mutationFn: () => storeTeam(team),
    onSuccess: (id) => {
      refreshTeams(challengeId);
      leave('ChallengeTeam', { challengeTeamId: id });
    },
    // The form stays as it is, ready to be sent again.
    onError: (error) => {
      if (error instanceof EarlierWish) showSnackbar(error.message);
    },
  });
  const submit = () => {
    if (!team.name) showSnackbar('Invalid name');
    else if (!team.desc) showSnackbar('Invalid description');
    else create.mutate();
  };

  return (
    <Page title="Create team">
      <Fields isSending={create.isPending} onSubmit={submit}>
        <InputText label="Team Name" value={name} onChangeText={setName} />
        <DescField value={desc} onChangeText={setDesc} />
        <PictureField picture={img} onPick={setImg} />
      </Fields>
    </Page>
  );
}
