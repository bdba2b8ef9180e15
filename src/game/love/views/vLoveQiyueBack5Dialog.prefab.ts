import { wayHome } from '../scenes/wayHome';

export default wayHome;
