import type { ComponentType } from 'react';

/** The page that shows every part of the kit; only the browser build has it. */
export const kitPage: ComponentType | undefined = undefined;
