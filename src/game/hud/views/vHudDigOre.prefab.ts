/*
 * Lays out the mine's controls: the hoe pieces and radar shared with the treasure search, the time
 * left, the exit, the ore button and two video buttons. The names given here become the fields
 * that vHudDigOre reads, so a rename has to be made in both.
 */
import { area, column, group, pill, plainButton, roundButton, row, text } from '@/kit/words';
import { detectorPlace, hoes } from '../pieces/digging';
import { radar } from '../pieces/Radar';

/**
 * The video column is 96 high: two buttons of 44 and a gap of 8.
 */
export default area({ width: 1024, height: 576 }, [
  ...hoes,
  radar(detectorPlace),
  group('nodeDigRestTime', row([pill('labelPeachDigRestTime', 'alarm-clock', { width: 110 })]), { x: 0, y: 255, anchor: 'LT' }),
  plainButton('buttonExitDigOre', '出去', { icon: 'door', width: 110, height: 44, size: 18, x: -437, y: 255, anchor: 'LLT' }),
  group(
    'nodeOres',
    column([roundButton('buttonPeachOre', 'rock', '矿石'), text('labelOreWeight', 'number', { outline: { color: 0xffffff, width: 4 } })], { gap: 0 }),
    { x: 450, y: 228, anchor: 'LRT' },
  ),
  group(
    'nodeVideos',
    column(
      [
        plainButton('buttonPeachGardenFreeHoe', '送锄头', { icon: 'clapper-board', width: 132, height: 44, size: 17 }),
        plainButton('buttonPeachGardenAddTime', '加时间', { icon: 'clapper-board', width: 132, height: 44, size: 17 }),
      ],
      { gap: 8, height: 96 },
    ),
    { x: -426, y: 160, anchor: 'LLT' },
  ),
]);
