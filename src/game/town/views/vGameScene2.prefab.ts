export { default } from './vGameScene.prefab';
