import { rows } from '@/cfg';

// Each level lets the player carry about two boxes more, and climb about one floor more without a rest.
export default rows('house_moving_level_db', 'common', [
  { id: 1, needExp: 900, bAdvanced: 0, limitLoad: 60, speed: 240, maxPower: 100, powerConsumeSpeed: 20, powerRecoverySpeed: 25 },
  { id: 2, needExp: 3390, bAdvanced: 0, limitLoad: 90, speed: 260, maxPower: 125, powerConsumeSpeed: 20, powerRecoverySpeed: 28 },
  { id: 3, needExp: 6810, bAdvanced: 0, limitLoad: 130, speed: 280, maxPower: 150, powerConsumeSpeed: 20, powerRecoverySpeed: 31 },
  { id: 4, needExp: 6810, bAdvanced: 0, limitLoad: 200, speed: 300, maxPower: 200, powerConsumeSpeed: 20, powerRecoverySpeed: 35 },
]);
