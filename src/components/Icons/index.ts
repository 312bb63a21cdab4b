import type { ComponentType } from 'react';

import { drawings } from './drawings';
import { createIcon, type Drawing, type IconProps } from './Icon';

export type IconName = keyof typeof drawings;
export type { IconProps };

const entries = Object.entries<Drawing>(drawings).map(([name, drawing]) => [name, createIcon(drawing)]);

/** The app's vector icons by name. */
export const Icons = Object.fromEntries(entries) as Record<IconName, ComponentType<IconProps>>;
