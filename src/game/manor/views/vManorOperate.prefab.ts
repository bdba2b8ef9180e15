/*
 * Puts the shared cancel, sure and delete buttons together for a thing on the land.
 */
import { area } from '@/kit/words';
import { cancelButton, deleteButton, sureButton } from '@/world/building/OperatePanel';

export default area({}, [cancelButton, sureButton, deleteButton]);
