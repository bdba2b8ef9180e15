/*
 * Sets a hammer over the bust, with rays behind and one fixed line below; there is no button.
 */
import { here } from '@/kit/here';
import { area, deco, group, icon, picture, say } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group('nodeRays', deco('rays', { width: 420, height: 420 }), here),
  picture('game/mussel/bust', { x: 0, y: -30 }),
  group('nodeHammer', icon('hammer', 110), { x: 90, y: 70 }),
  say('叮，叮，别喘气……', 'title', { color: 0xffffff, x: 0, y: -190 }),
]);
