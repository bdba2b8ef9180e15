import { rows } from '@/cfg';

// Each mood is strong against the next: laughter against anger, anger against worry, worry against laughter.
export default rows('sand_table_emotion_type_db', 'screens', [
  { id: 1, name: '乐', icon: 'game/sandtable/mood1', smallIcon: 'game/sandtable/mood1' },
  { id: 2, name: '急', icon: 'game/sandtable/mood2', smallIcon: 'game/sandtable/mood2' },
  { id: 3, name: '愁', icon: 'game/sandtable/mood3', smallIcon: 'game/sandtable/mood3' },
]);
