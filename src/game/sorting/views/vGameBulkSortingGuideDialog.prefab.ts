import { windowDialog } from '@/kit/screens';
import { picture } from '@/kit/words';

/**
 * A window holding a single picture that explains how to sort.
 */
export default windowDialog({ title: '怎么分拣', width: 792, padding: { left: 20, right: 20, top: 46, bottom: 24 } }, [
  picture('game/sorting/explain'),
]);
