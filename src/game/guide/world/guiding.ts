import { standStillWhile } from '@/world/clock/standstill';
import { game } from '@/zvframework/game';

standStillWhile(() => game.mgrGuide.isGuiding());
