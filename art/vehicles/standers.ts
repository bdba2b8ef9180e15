import { dark, g, light, line, oval, path, rect } from '../gen/svg';

const shadow = (w: number): string => oval(w * 0.06, 0, w * 0.55, 7, '#3b2a6b', 'opacity=".18"');
const stool = (x: number): string => g(x, 0, rect(-9, -17, 18, 17, '#b8b4cc', 3) + oval(0, -17, 10, 4, '#dcd8e8'));

/** Small things that stand where people meet, feet at 0, 0 and as large as on the map. */
export const standers: Record<string, string> = {
  chessTable:
    shadow(96) +
    stool(-38) +
    stool(38) +
    rect(-6, -24, 12, 24, '#a8a4bc', 3) +
    path('M-24-30H24L29-22H-29Z', dark('#e8d4a8', 0.2)) +
    path('M-22-38H22L28-28H-28Z', '#e8d4a8') +
    line('M-14-38L-17-28M-5-38L-6-28M5-38L6-28M14-38L17-28M-24-33H24', '#b8945c', 1.2) +
    [
      [-10, -35, '#e8492f'],
      [4, -31, '#33304a'],
      [13, -35, '#e8492f'],
      [-4, -33, '#33304a'],
    ]
      .map(([x, y, c]) => oval(Number(x), Number(y), 3, 1.8, String(c)))
      .join(''),
  catBox:
    shadow(50) +
    path('M-24-26H24L21 0H-21Z', '#d9a86c') +
    path('M14-26H24L21 0H13Z', '#b98450') +
    path('M-24-26L-34-36H-12L-4-26ZM24-26L34-36H12L4-26Z', '#e8c08a') +
    oval(0, -12, 8, 7, '#fff3dc') +
    line('M-4-12h8M0-16v8', '#e8492f', 2.4),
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
