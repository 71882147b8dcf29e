import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormButton } from './FormButton';
import { BoldText, DefaultText } from './text';
import { COLORS, PALETTE, SPACE } from './theme';

interface Props {
  icon?: ComponentProps<typeof Ionicons>['name'];
  title: string;
  text?: string;
  tone?: 'error' | 'success';
  /** The way on from here. */
  action?: Pick<ComponentProps<typeof FormButton>, 'label' | 'isBusy' | 'onPress'>;
}

const COLOR = { error: PALETTE.red[600], success: PALETTE.green[700] };

/**
 * An empty state, a refusal or a result: says in the middle of a screen, or of a part of it, what there
 * is to say in place of contents. Where a list merely has no rows, `NoRows` is enough.
 */
export const Notice = ({ icon, title, text, tone, action }: Props) => (
  <View style={styles.notice}>
    {icon && <Ionicons name={icon} size={56} color={tone ? COLOR[tone] : COLORS.blueLight} />}
    <BoldText
      size={18}
      color={tone ? COLOR[tone] : COLORS.textColorDark}
      accessibilityLiveRegion={tone && 'polite'}
      accessibilityRole={tone === 'error' ? 'alert' : text || action ? 'header' : undefined}
      style={styles.text}
    >
      {title}
    </BoldText>
    {text && (
      <DefaultText size={14} color={PALETTE.gray[600]} style={styles.text}>
        {text}
      </DefaultText>
    )}
    {action && <FormButton {...action} style={styles.action} />}
  </View>
);

const styles = StyleSheet.create({
  notice: { margin: 'auto', alignItems: 'center', gap: SPACE.sm, padding: SPACE.xl },
  text: { textAlign: 'center' },
  action: { minWidth: 160, marginTop: SPACE.md, paddingHorizontal: SPACE.xl },
});
