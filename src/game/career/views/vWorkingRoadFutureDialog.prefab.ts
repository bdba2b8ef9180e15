import { color } from '@/kit/style';
import { area, at, bubble, icon, picture, plainButton, spot, text, touchable } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('game/careerRoad/street', { x: 0, y: 0 }),
  spot('nodeRole', at(512, 470)),
  // The card that the question is about: everybody in town got one at the bus stop.
  touchable('buttonCard', icon('tollmark-card', 104), at(660, 400)),
  bubble('speech', [text('labelWords', 'body', { width: 560, textAlign: 'center', color: color.ink })], {
    speaker: 'below',
    padding: { left: 22, right: 22, top: 14, bottom: 18 },
    ...at(512, 158),
  }),
  plainButton('buttonBack', '返 回', { width: 150, height: 56, ...at(512, 530) }),
]);
