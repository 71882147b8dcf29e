/*
 * Takes name, description and an optional picture for a new team, and opens the team's page once
 * it is stored. Input passes through one trimmed `team` object, which both the check and the
 * sending use, so what is checked is what is sent.
 */
import { useState } from 'react';
import type { PickedFile } from '../../core/files/filePickers';
import { tellRefusal } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { InputText } from '../../ui/inputs/InputText';
import { Page } from '../../ui/Page';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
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

  // A name of spaces only becomes empty and counts as missing. `storeTeam` also relies on the
  // trimming: when it looks for a team already created, it compares the trimmed names on the
  // server with this one as it stands.
  const team = { challengeId, name: name.trim(), desc: desc.trim(), img };
  const create = useChange({
    lost: 'Your team was not created',
    mutationFn: () => storeTeam(team),
    // The boards are marked as out of date before leaving, so that they include the new team when
    // they are next seen.
    onSuccess: (id) => {
      refreshTeams(challengeId);
      leave('ChallengeTeam', { challengeTeamId: id });
    },
    // The form stays as it is, ready to be sent again.
    onError: tellRefusal(),
  });
  // The first gap in this order is the one reported: with both fields empty it is 'Invalid name'.
  // With none, `missing` is undefined, the check gets nothing to complain of, and `text` goes
  // unused.
  const missing = (['name', 'desc'] as const).find((field) => !team[field]);
  const text = missing === 'name' ? 'Invalid name' : 'Invalid description';
  const check = useCheck(missing && { field: missing, text });

  return (
    <Page title="Create team">
      <Fields isSending={create.isPending} onSubmit={() => check.passes() && create.mutate()}>
        <InputText
          label="Team Name"
          wrong={check.wrong('name')}
          value={name}
          onChangeText={setName}
        />
        <DescField wrong={check.wrong('desc')} value={desc} onChangeText={setDesc} />
        <PictureField picture={img} onPick={setImg} />
      </Fields>
    </Page>
  );
}
