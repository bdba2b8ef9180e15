/*
 * Sets the parents on both sides of a table. The empty place between them is the spot the player
 * has to approach, and the sign '坐下说话' hangs above it at the same x.
 */
import { group, icon } from '@/kit/words';
import { person, sign, stage, thing } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'game/journey/shelter', place: '栖云乡安置点', icon: 'umbrella', task: '找雨烟的父母问一问' },
  [
    person('nodeFa', { x: 150, y: -60 }),
    person('nodeMa', { x: 390, y: -60 }),
    thing('nodeElement', 'game/journey/table', { x: 270, y: -92 }),
    group('nodeElement2', icon('closed-umbrella', 74), { x: 474, y: -104 }),
    // 雨烟's empty place at the table
    person('nodeGuyuyan', { x: 270, y: -110 }),
    person('nodeRole', { x: -470, y: -110 }),
  ],
  [sign('buttonPaoRole', '坐下说话', { x: 270, y: 60 })],
);
