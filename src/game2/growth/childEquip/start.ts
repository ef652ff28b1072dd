/*
 * Runs `forgetPieces` at login and routes two server pushes to the same service by method name.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';

takeLogin(() => getInstance2('ZiNvEquipService').forgetPieces());
takePush(31116, 'ZiNvEquipService', 'getEquipMsgCall');
takePush(31114, 'ZiNvEquipService', 'getEquipDsMsgCall');
