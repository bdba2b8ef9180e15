import { type Look, person } from '../gen/person';
import { g, rect } from '../gen/svg';
import type { Drawing } from '../picture';

export const PHOTO = { width: 124, height: 150 } as const;
let count = 0;

/** Draws a person in front of a blue sky, as on an identity card. */
export function photo({ size = 1, ...look }: Look & { size?: number }, sky = '#8fd4f5'): Drawing {
  const id = `photo${count++}`;
  // Children stand on a box.
  const scale = 0.76 + 0.24 * size;
  return {
    ...PHOTO,
    svg: `<clipPath id="${id}"><rect width="124" height="150" rx="10"/></clipPath><g clip-path="url(#${id})">${rect(0, 0, 124, 150, sky)}${g(59, 116 + 122 * scale, person(look, {}, 'smile'), 0, 0.92 * scale)}</g>`,
  };
}
