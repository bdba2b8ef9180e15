export { default } from '@/game/bag/views/vGetItem10Dialog.prefab';
