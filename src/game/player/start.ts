import { takePush } from '../../login/loginPushes.ts';
import './CurrencyConfig.ts';
import './HeadUi.ts';
import './NewUserUi1.ts';
import './PropsConfig.ts';
import './UserDataModel.ts';
import './UserLvConfig.ts';
import './frames/start.ts';
import './settings/start.ts';

takePush(1000203, 'PropsConfig');
