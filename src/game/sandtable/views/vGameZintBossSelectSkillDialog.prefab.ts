import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, image, mainButton, row, say, text } from '@/kit/words';
import { selectSkill } from '../ComSelectSkill';

/** He has grown, and shows what he can do now. So can the player. */
export default windowDialog({ title: '又长大了', width: 800, closable: false, gap: 10 }, [
  row(
    [
      column([image('spriteBoss', { width: 92, height: 104 }), text('labelBossLevel', 'name', { color: color.tomatoDark })], { gap: 2 }),
      selectSkill('skillOfBoss'),
      column([say('你也学一招', 'name'), say('他耍赖，你也可以。', 'note'), mainButton('buttonGoOn', '接着吵', { width: 170, height: 50 })], {
        gap: 8,
        width: 200,
        height: 130,
      }),
    ],
    { gap: 26 },
  ),
  row([selectSkill('skill1'), selectSkill('skill2'), selectSkill('skill3')], { gap: 14 }),
]);
