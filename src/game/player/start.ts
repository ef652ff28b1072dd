import { takePush } from '../../login/loginPushes.ts';
import './CurrencyConfig.ts';
import './PropsConfig.ts';
import './UserDataModel.ts';
import './UserLvConfig.ts';

takePush(1000203, 'PropsConfig');
