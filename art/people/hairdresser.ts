import { type HairStyle, hair, overEars } from '../gen/hair';
import { dark, oval } from '../gen/svg';

/** Hair styles that the players can choose. The picture of a style in a dye is named `<style>-<dye>`. */
export const playerStyles: readonly HairStyle[] = [
  'short',
  'side',
  'brush',
  'fringe',
  'undercut',
  'curls',
  'bowl',
  'bob',
  'tail',
  'plaits',
  'braid',
  'bun',
  'long',
  'waves',
  'mane',
  'tuft',
];
export const playerDyes: Record<string, string> = {
  brown: '#4a2f2a',
  black: '#2f2a3d',
  chestnut: '#8a4a2a',
  blond: '#e8b850',
  silver: '#c8c4d4',
  red: '#c8402f',
  pink: '#f08aa8',
  violet: '#8a5ac0',
  blue: '#3f74c8',
  mint: '#6fd0b0',
};

/** Returns the hair of a player in two pieces: behind the body, and in front of the face, with an ear unless the style covers it. */
export function hairPiece(style: HairStyle, color: string, skin = '#ffd2a6'): [behind: string, front: string] {
  const [behind, front] = hair(style, color);
  const ear = overEars.includes(style) ? '' : oval(-45, -44, 9, 12, skin) + oval(-44, -43, 4.5, 7, dark(skin, 0.2));
  return [behind, front + ear];
}
