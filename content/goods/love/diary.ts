import type { DiaryRow } from '@/game/love/rows';

/** Returns two pages of a diary, side by side. */
export const page = (id: number, leftDay: string, leftContent: string, rightDay: string, rightContent: string): DiaryRow => ({
  id,
  leftDay,
  leftContent,
  rightDay,
  rightContent,
});
