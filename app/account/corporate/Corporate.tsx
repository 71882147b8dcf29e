/*
 * Reads the client's company and shows it with its department menu and plans, or leads to the code
 * screen if there is none. `Corporate` owns the query; its answer is either a company or an object
 * with `notFound`, and only the first reaches `LinkedCompany`. The second may be an old cached
 * answer, so `useWayToCode` waits for a newer one before it leaves. A changed department goes
 * through its own mutation, whose pending value is shown ahead of the company's data.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { sameId } from '../../core/store';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { Loaded, NotLoaded } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { MenuOption } from '../../ui/Menu';
import { MenuPop } from '../../ui/MenuPop';
import { Notice } from '../../ui/Notice';
import { Page } from '../../ui/Page';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { type Company, type CorpInfo, corpInfoKey, getCorpInfo } from './api';
import { CompanyRow, CorporateSkeleton } from './CorporateFrame';
import { CorporatePlanCard } from './CorporatePlanCard';
import { useDepartment } from './useDepartment';

/** Until the company is known. */
const stages = {
  waiting: <CorporateSkeleton />,
  // Brings its own `Page`, so that the title and the way back stay when there is no company to
  // draw.
  failed: (error: Error, action: () => void) => (
    <Page title="Corporate" size={24}>
      <ErrorFallback message={messageOf(error)} action={{ action }} />
    </Page>
  ),
};

/** The company that a client belongs to, and the plans that come with it. */
export function Corporate() {
  // An answer from an earlier visit may be in the cache under this key, and is then drawn at once
  // while a new one is read.
  const query = useQuery({ queryKey: corpInfoKey, queryFn: getCorpInfo });
  useWayToCode(query);
  return (
    <Loaded query={query} {...stages}>
      {(info) =>
        'notFound' in info ? (
          // The place for a code comes as soon as the server has said so again.
          <NotLoaded query={query} {...stages} />
        ) : (
          <LinkedCompany company={info} isReading={query.isFetching} />
        )
      }
    </Loaded>
  );
}

/** Asks for a code where there is no company. What an earlier visit has read does not count. */
function useWayToCode({ data, dataUpdatedAt }: UseQueryResult<CorpInfo>): void {
  const leave = useLeave();
  // State keeps the value of the first render, so this stays the age of what the cache held on
  // arrival. It is 0 if it held nothing, and then the first answer already counts as new.
  const [readBefore] = useState(dataUpdatedAt);
  const isUnlinked = data !== undefined && 'notFound' in data;
  // Times are compared because an equal answer can keep the same `data` object in the query cache.
  // If the cache held `notFound` from 1000, nothing happens at first; when the server says it
  // again at 2000, the times differ and the screen leaves. A company in the new answer makes
  // `isUnlinked` false, and the screen stays.
  useEffect(() => {
    if (isUnlinked && dataUpdatedAt !== readBefore) leave('InviteCode');
  }, [isUnlinked, dataUpdatedAt, readBefore, leave]);
}

/**
 * `isReading` is true during any fetch, also one behind data already shown; the loader then lies
 * over the plans, while the company row above stays uncovered.
 */
function LinkedCompany({ company, isReading }: { company: Company; isReading: boolean }) {
  const navigation = useNavigation();
  const { name, image, plans } = company.corporate;
  return (
    <Page
      title="Corporate"
      size={24}
      choice={
        <ToolButton label="Leave the company" onPress={() => navigation.navigate('DisconnectCorp')}>
          <Feather name="x" size={24} color={COLORS.textColorDark} />
        </ToolButton>
      }
    >
      <CompanyRow
        image={image}
        name={
          <BoldText size={16} numberOfLines={2}>
            {name}
          </BoldText>
        }
        department={<Department company={company} />}
      />
      <View style={styles.body}>
        {plans.length === 0 && <Notice title="No plans added yet" />}
        <ScrollView contentContainerStyle={styles.plans}>
          {plans.map((plan) => (
            <CorporatePlanCard key={plan.coupon} plan={plan} />
          ))}
        </ScrollView>
        <KeyboardFoot>
          <FormButton label="Add Code" onPress={() => navigation.navigate('InviteCode')} />
        </KeyboardFoot>
        {isReading && <BackDropLoader isPatient />}
      </View>
    </Page>
  );
}

function Department({ company: { corporate, input } }: { company: Company }) {
  const change = useDepartment();
  // While a change is under way, the menu already shows the choice. With 3 stored and 5 picked, it
  // names 5 and offers 3 again; once the change has ended, well or badly, `userDeptId` decides
  // again.
  const chosen = change.isPending ? change.variables : corporate.userDeptId;
  // Ids come as numbers or strings, so they are compared by `sameId` and not by `===`. The chosen
  // department is named on the menu and left out of its options; with no match it reads "Select"
  // and all are offered.
  const isChosen = ({ id }: { id: number | string }) => sameId(id, chosen);
  return (
    <>
      <MenuPop selected={input.departments.find(isChosen)?.name ?? 'Select'}>
        {input.departments
          .filter((department) => !isChosen(department))
          .map(({ id, name }) => (
            <MenuOption key={id} onSelect={() => change.mutate(id)}>
              {name}
            </MenuOption>
          ))}
      </MenuPop>
      {change.isPending && <BackDropLoader loadSize={22} style={styles.changing} />}
    </>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  plans: { gap: SPACE.md, padding: SPACE.lg },
  // Over the menu's arrow, so that the choice can be read.
  changing: {
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    backgroundColor: 'transparent',
  },
});
