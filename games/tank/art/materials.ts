import { materialNamed } from '../../../tools/art/nodes.ts';

/** What units are made of; what shadows fall on; and what shines by itself, through fog and night. */
export const TOY = 'toy';
export const STANDING = 'toy:ground';
export const GLOW = 'glow';
materialNamed(GLOW).fog = false;
