/*
 * A sheet with a name and an email field that invites a person into the order given by the route.
 * The trimmed fields form `person`, which `problemOf` judges; only if `check.passes()` does the
 * button start the mutation, which sends that same `person`. A successful invite leaves the sheet,
 * a failed one shows its error and keeps the typed text, and both mark the order queries as stale.
 * Beside this, known addresses feed a menu under the email field through `useSuggestions`, and a
 * choice from it overwrites the field.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { emailRegex } from '../../ui/inputs/emailRegex';
import { InputText } from '../../ui/inputs/InputText';
import { SearchSheet } from '../../ui/selects/SearchPanel';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { useStill } from '../../ui/useStill';
import { dependentOrderKey } from '../orders/api';
import { orderIdOf } from '../orders/orderTexts';
import { dependentsKey, getDependents, sendInvite } from './api';
import { Suggestions } from './Suggestions';
import { useSuggestions } from './useSuggestions';

/** Invites one more person into an order. */
export function AddDependents() {
  const { orderId } = useParams<'AddDependents'>();
  const goBack = useGoBack();
  const leave = useLeave();
  const [name, setName] = useState('');
  const [email, setEmail] = useState('');
  // Only a help with typing, for which nobody has to wait.
  const known = useQuery({ queryKey: dependentsKey, queryFn: getDependents, retry: false });
  // Takes `email` as typed, not trimmed. Until the addresses are there, or if they fail to load,
  // `known.data` is undefined and the hook falls back to an empty list.
  const menu = useSuggestions(email, known.data);
  const fields = useRef<ScrollViewInstance>(null);

  // Where this gives undefined, the invite goes out with `order_id: null` and no single order is
  // refreshed.
  const order = orderIdOf(orderId);
  // Built anew at each render, so that the check and the request see the same values: ' Per ' is
  // sent as 'Per', and a name of mere spaces counts as missing.
  const person = { name: name.trim(), email: email.trim() };
  const invitation = useChange({
    lost: 'The invite was not sent',
    mutationFn: () => sendInvite({ ...person, order_id: order ?? null }),
    onSuccess: (answer) => {
      if (answer?.message) showSnackbar(answer.message);
      leave();
    },
    onError: (error) => showFailure(messageOf(error)),
    onSettled: () => {
      void queryClient.invalidateQueries({ queryKey: ['orders'] });
      // The order may be on show again, if the form was closed meanwhile.
      if (order) void queryClient.invalidateQueries({ queryKey: dependentOrderKey(order) });
    },
  });
  const still = useStill(invitation.isPending);
  const check = useCheck(problemOf(person));

  return (
    <SearchSheet onClose={goBack} backdrop="rgba(0, 0, 0, 0.2)" height={0.9} style={styles.sheet}>
      <ScrollView
        ref={fields}
        // Over the keyboard of a small phone the menu would open out of sight.
        onContentSizeChange={() => menu.isOpen && fields.current?.scrollToEnd()}
        contentContainerStyle={[styles.fields, still]}
      >
        <BoldText size={18} accessibilityRole="header">
          Please provider dependent details
        </BoldText>
        <InputText
          label="Name"
          wrong={check.wrong('name')}
          autoComplete="off"
          value={name}
          onChangeText={setName}
        />
        <View>
          <InputText
            label="Email"
            wrong={check.wrong('email')}
            autoComplete="off"
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="email-address"
            value={email}
            onChangeText={(text) => {
              // Both calls are needed: the state holds the text and narrows the suggestions, while
              // `onType` only decides whether a closed menu opens again.
              setEmail(text);
              menu.onType(text);
            }}
            onFocus={menu.onFocus}
            onBlur={menu.onBlur}
          />
          {menu.isOpen && menu.emails.length > 0 && (
            <Suggestions
              emails={menu.emails}
              onChoose={(choice) => {
                // Sets the text without `onType`, which could open the menu again right after the
                // choice.
                setEmail(choice);
                menu.onChoose();
              }}
            />
          )}
        </View>
      </ScrollView>
      <FormButton
        label="Send invite"
        isBusy={invitation.isPending}
        onPress={() => check.passes() && invitation.mutate()}
      />
    </SearchSheet>
  );
}

/**
 * Names only the first problem, in the order of the fields, or gives undefined when the form can
 * be sent.
 */
function problemOf({ name, email }: { name: string; email: string }) {
  // With both empty this is 'name', with 'Per' and no email it is 'email'; with both filled it is
  // undefined and the form of the address is tested next.
  const lacks = name ? (email ? undefined : 'email') : 'name';
  if (lacks) return { field: lacks, text: 'Please provide all the details' } as const;
  if (emailRegex.test(email)) return undefined;
  return { field: 'email', text: 'Please provide a valid email' } as const;
}

const styles = StyleSheet.create({
  sheet: {
    padding: SPACE.lg,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
  },
  fields: { gap: SPACE.xl, paddingTop: SPACE.sm, paddingBottom: SPACE.lg },
});
