/*
 * Joins a tracker's page with the common `Form`, which gets the submit button as a set of props.
 * Fields, their checks and the sending stay with the caller.
 */
import type { ReactNode } from 'react';
import { Form } from '../../ui/Form';
import { TrackerPage } from './TrackerPage';

/**
 * `isBusy` is the caller's to set and to clear again, also after sending failed; nothing here
 * resets it.
 */
interface Props {
  title: string;
  submitText?: string;
  onSubmit: () => void;
  isBusy: boolean;
  darkMode?: boolean;
  children: ReactNode;
}

/** A form of the trackers. */
export function EntryScreen({
  title,
  submitText = 'Submit',
  onSubmit,
  isBusy,
  darkMode,
  children,
}: Props) {
  return (
    <TrackerPage title={title} darkMode={darkMode}>
      <Form submit={{ label: submitText, isOnDark: darkMode, isBusy, onPress: onSubmit }}>
        {children}
      </Form>
    </TrackerPage>
  );
}
