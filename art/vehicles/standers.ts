import { catBox } from '../games/pets';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';

const shadow = (w: number): string => oval(w * 0.06, 0, w * 0.55, 7, '#3b2a6b', 'opacity=".18"');
const stool = (x: number): string => g(x, 0, rect(-9, -17, 18, 17, '#b8b4cc', 3) + oval(0, -17, 10, 4, '#dcd8e8'));

/** Things that stand where people meet, such as chess tables. Their feet are at 0, 0, and they are drawn in map units. */
export const standers: Record<string, string> = {
  chessTable:
    shadow(220) +
    stool(-100) +
    stool(100) +
    rect(-12, -30, 24, 30, '#a8a4bc', 4) +
    path('M-52-36H52L60-27H-60Z', dark('#e8d4a8', 0.2)) +
    path('M-46-56H46L60-34H-60Z', '#e8d4a8') +
    line([-30, -18, -6, 6, 18, 30].map((x) => `M${x}-54L${x * 1.28}-36`).join('') + 'M-38-50H38M-42-45H42M-46-40H46', '#b8945c', 1.2) +
    [
      [-24, -50, '#33304a'],
      [8, -51, '#33304a'],
      [30, -46, '#33304a'],
      [-8, -45, '#e8492f'],
      [20, -40, '#e8492f'],
      [-34, -40, '#e8492f'],
    ]
      .map(([x, y, c]) => oval(Number(x), Number(y), 4.4, 2.8, String(c)))
      .join(''),
  catBox: shadow(36) + g(0, 0, catBox(0), 0, 0.5),
  waterGun:
    shadow(56) +
    rect(-22, -30, 44, 30, '#4a86d0', 6) +
    rect(-22, -30, 44, 8, light('#4a86d0', 0.4), 5) +
    path('M-14-46H18V-36H6L2-28H-8L-6-36H-14Z', '#ffc53a') +
    rect(14, -44, 14, 6, '#e8492f', 2) +
    oval(-2, -48, 8, 5, '#8fd4f5'),
  treasure: oval(0, 0, 30, 9, '#8a5f44') + oval(0, -2, 24, 6, '#a87654') + line('M-8-6L8 2M8-6L-8 2', '#e8492f', 4),
  giftBox:
    shadow(44) +
    rect(-20, -30, 40, 30, '#ff8fa8', 4) +
    rect(-23, -36, 46, 10, '#ffb4c4', 3) +
    rect(-4, -36, 8, 36, '#ffc53a') +
    path('M0-36C-16-40-16-54-4-50L0-42L4-50C16-54 16-40 0-36Z', '#ffc53a'),
};
