import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Form } from '../../ui/Form';
import { Screen } from '../../ui/Screen';
import { COLUMN, SPACE } from '../../ui/theme';
import { lookOf } from './look';
import { TrackerHeader } from './TrackerHeader';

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
  const backgroundColor = lookOf(darkMode).screen;
  return (
    <Screen style={{ backgroundColor }}>
      <TrackerHeader title={title} darkMode={darkMode} />
      <Form
        submit={{ label: submitText, isOnDark: darkMode, isBusy, onPress: onSubmit }}
        style={styles.content}
      >
        {children}
      </Form>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { ...COLUMN, paddingTop: SPACE.sm },
});
