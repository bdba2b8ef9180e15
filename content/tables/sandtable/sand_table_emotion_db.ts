/*
 * Lists the moods of the sand table, two for each of three types.
 */
import { rows } from '@/cfg';
import type { SandTableEmotionRow } from '@/game/sandtable/rows';

/**
 * The icon depends on the type alone, so moods 1 and 2 both show `mood1`.
 */
const mood = (id: number, type: SandTableEmotionRow['type'], name: string, color: string): SandTableEmotionRow => ({
  ...{ id, type, name, color },
  icon: `game/sandtable/mood${type}`,
});

export default rows('sand_table_emotion_db', 'screens', [
  mood(1, 1, '乐呵', 'b8701a'),
  mood(2, 1, '偷着乐', 'b8701a'),
  mood(3, 2, '嘴硬', 'b53321'),
  mood(4, 2, '嗓门大', 'b53321'),
  mood(5, 3, '犯嘀咕', '3f6ea8'),
  mood(6, 3, '话说一半', '3f6ea8'),
]);
