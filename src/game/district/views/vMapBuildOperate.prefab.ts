import { area } from '@/kit/words';
import { cancelButton, deleteButton, sureButton, upgradeButton } from '@/world/building/OperatePanel';

export default area({}, [cancelButton, sureButton, deleteButton, upgradeButton]);
