import { takePush } from '../../login/loginPushes.ts';
import './AllActivityService.ts';

takePush(1000248, 'AllActivityService');
takePush(1000324, 'AllActivityService', 'addNewActivity');
takePush(1000399, 'AllActivityService', 'initActivityRed');
