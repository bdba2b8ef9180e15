import { saying } from '@/kit/saying';
import { changingSign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, flat, group, icon, image, picture, spot, text } from '@/kit/words';
import { nightSky } from '@/world/stage/StageWeather';

export default area({ width: 1024, height: 576 }, [
  picture('scene/parkNight', { x: 0, y: 0 }),
  nightSky,
  group('nodeLight', area({ width: 10, height: 10 }, [flat(0xffd890, { width: 3200, height: 1200, opacity: 26, x: 0, y: 0 })]), { x: 0, y: 0 }),
  group(
    'nodeRoot',
    area({ width: 1440, height: 576 }, [
      spot('nodeChair', { x: -50, y: -152 }),
      group('nodeCompany', area({ width: 10, height: 10 }, [picture('map/Bench', { x: 0, y: -14, width: 170, height: 84 })]), { x: -330, y: -150 }),
      spot('nodeThief', { x: 120, y: -172 }),
      group('nodeRole', area({ width: 10, height: 10 }, [saying('nodePaopao', 'labelPaoao', 246)]), { x: -470, y: -190 }),
      spot('nodeSnore', { x: -110, y: -40 }),
      group('nodePaper', icon('newspaper', 110), { x: -30, y: -96, hidden: true }),
    ]),
  ),
  group(
    'nodeMoneyTip',
    bubble('pill', [image('spriteItem', 40, { path: 'icon/coin' }), text('labelMoney', 'bigNumber', { color: color.tomatoDark })], {
      row: true,
      gap: 8,
      padding: { left: 12, right: 18, top: 4, bottom: 4 },
    }),
    { x: -50, y: 20, hidden: true },
  ),
  changingSign('', { width: 200, x: 0, y: 240 }),
  group(
    'nodeSplash',
    area({ width: 10, height: 10 }, [
      flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }),
      group('nodeRoleSplash', area({ width: 10, height: 10 }, [saying('nodePaopaoSplash', 'labelPaoaoSplash', 234, '……少了点什么。')]), {
        x: 0,
        y: -230,
        hidden: true,
      }),
      text('labelSplashTip', 'story', { x: 0, y: 90, width: 640, textAlign: 'center', color: color.paper }),
    ]),
    { x: 0, y: 0 },
  ),
]);
