import AntDesign from '@expo/vector-icons/AntDesign';
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';
import { COLORS } from '../../ui/theme';

/** The sign of a file in front of a message's text, by its media type. */
export function AttachmentIcon({ type }: { type?: string }) {
  if (!type) return null;
  const look = { size: 13, color: COLORS.textColorLight, style: styles.icon };
  if (type.includes('image')) return <Ionicons name="image" {...look} />;
  if (type.includes('pdf')) return <AntDesign name="file-pdf" {...look} />;
  if (type.includes('word')) return <AntDesign name="file-word" {...look} />;
  return <AntDesign name="file" {...look} />;
}

const styles = StyleSheet.create({ icon: { marginHorizontal: 2, top: 1 } });
