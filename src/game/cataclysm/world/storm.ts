import { addStorm } from '@/world/light/mgrWeather';
import { game } from '@/zvframework/game';

addStorm(() => game.mgrCataclysm.isRainstorm());
