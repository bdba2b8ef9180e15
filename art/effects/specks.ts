/*
 * Holds square particle pictures in plain white, apart from the faint black band that keeps the
 * lower half of the ribbon darker.
 */
import type { Drawing } from '../picture';

/**
 * Moves the origin to the middle, so the shapes can be drawn around 0, 0. For `star` the shift is
 * 20, and its points at 18 stay 2 inside the edge.
 */
const round = (size: number, svg: string): Drawing => ({
  width: size,
  height: size,
  svg: `<g transform="translate(${size / 2} ${size / 2})">${svg}</g>`,
});

/** Pictures of particles. White ones take their colour from the effect. */
export const specks: Record<string, Drawing> = {
  star: round(40, '<path d="M0-18C3-6 6-3 18 0C6 3 3 6 0 18C-3 6-6 3-18 0C-6-3-3-6 0-18Z" fill="#fff"/>'),
  dot: round(24, '<circle r="10" fill="#fff"/>'),
  ring: round(64, '<circle r="27" fill="none" stroke="#fff" stroke-width="6"/>'),
  puff: round(64, '<circle r="28" fill="#fff" opacity=".35"/><circle r="22" fill="#fff" opacity=".5"/><circle r="14" fill="#fff" opacity=".6"/>'),
  chip: round(16, '<rect x="-7" y="-3" width="14" height="6" rx="2" fill="#fff"/>'),
  ribbon: round(
    20,
    '<rect x="-9" y="-4" width="18" height="8" rx="2" fill="#fff"/><rect x="-9" y="0" width="18" height="4" rx="2" fill="#000" opacity=".12"/>',
  ),
};
