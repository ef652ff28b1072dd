import { getInstance } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

takeLogin(({ triggerType, triggerParam, triggerSpeed }) => {
  getInstance('PlotGuideService').setTriggerSpeed(triggerType, triggerParam, triggerSpeed);
});
