/*
 * Draws a red sign for a gender, whatever its letter case: "Male" gives `male`, other words the
 * combined sign, and no name nothing.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { PALETTE } from './theme';

export function GenderIcon({ name }: { name?: string | null }) {
  if (!name) return null;
  const word = name.toLowerCase();
  const glyph = word === 'female' || word === 'male' ? word : 'male-female';
  return <Ionicons name={glyph} size={20} color={PALETTE.red[500]} />;
}
