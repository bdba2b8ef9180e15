import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { bubble, group, icon, say, text } from '@/kit/words';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';

/** Warning of a big wave. */
export const bigWaveAlarm = (place: { x: number; y: number }) =>
  group(
    'nodeAlarm',
    bubble(
      'plateRed',
      [
        icon('water-wave', 50),
        say('大浪来了！', 'title', { size: 28, color: color.white }),
        text('labelAlarm', 'bigNumber', { size: 32, color: color.white, width: 40 }),
      ],
      { row: true, gap: 10, padding: { left: 22, right: 20, top: 8, bottom: 12 } },
    ),
    { ...place, hidden: true },
  );

/** Shows the seconds left until the wave, with a jump at each. */
export function showAlarm({ nodeAlarm, labelAlarm }: { nodeAlarm: Node; labelAlarm: Label }): void {
  const { bWaitingBigLang, restBigLangTime } = game.mgrGoSea;
  nodeAlarm.active = bWaitingBigLang;
  const left = String(Math.ceil(restBigLangTime));
  if (!bWaitingBigLang || labelAlarm.string === left) return;
  labelAlarm.string = left;
  CustomTween.callOut(nodeAlarm);
}
