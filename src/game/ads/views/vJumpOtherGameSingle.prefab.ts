export { default } from './vJumpOtherGame.prefab';
