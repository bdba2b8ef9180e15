import { pages } from '@/kit/fields';
import { area, closeButton, picture, roundButton } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('game/books/open', { x: 0, y: 0 }),
  pages('nodePageView', { width: 740, height: 400, x: 0, y: 10 }),
  roundButton('buttonPageForward', 'left-arrow', '', { size: 60, x: -440, y: 0 }),
  roundButton('buttonBackPage', 'right-arrow', '', { size: 60, x: 440, y: 0 }),
  closeButton('buttonBack', { x: 400, y: 222 }),
]);
