import type { ComponentType } from 'react';

export const kitPage: ComponentType | undefined =
  window.location.pathname === '/kit' ? require('./KitPage').KitPage : undefined;
