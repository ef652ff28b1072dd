/*
 * Links the guide to login and pop-ups on import: login data resumes it, and pop-ups get its
 * forced-guide-or-story condition.
 */
import { getInstance } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';
import { holdPopUps } from '../../ui/popUpTurns.ts';

takeLogin(({ triggerType, triggerParam, triggerSpeed }) => {
  getInstance('PlotGuideService').resume([triggerType, triggerParam, triggerSpeed]);
});

holdPopUps(() => getInstance('PlotGuideService').getGuidForce() || getInstance('PlotGuideService').getIsPlot());
