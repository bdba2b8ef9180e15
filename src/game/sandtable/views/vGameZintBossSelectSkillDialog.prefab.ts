import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, image, mainButton, row, say, text } from '@/kit/words';
import { selectSkill } from '../ComSelectSkill';

/** The boss's new skill, and skills that the player may take. */
export default windowDialog({ title: '又长大了', width: 800, closable: false, gap: 8, padding: { left: 18, right: 18, top: 40, bottom: 24 } }, [
  row(
    [
      column(
        [
          // The picture has empty space above the boss's head.
          area({ width: 190, height: 172 }, [image('spriteBoss', { width: 206, height: 236 }, { x: 0, y: 32 })]),
          text('labelBossLevel', 'name', { color: color.tomatoDark }),
        ],
        { gap: 2 },
      ),
      selectSkill('skillOfBoss'),
      mainButton('buttonGoOn', '接着吵', { width: 170, height: 56 }),
    ],
    { gap: 36 },
  ),
  row([say('你也学一招', 'name'), say('他耍赖，你也可以。', 'note')], { gap: 12 }),
  row([selectSkill('skill1'), selectSkill('skill2'), selectSkill('skill3')], { gap: 14 }),
]);
