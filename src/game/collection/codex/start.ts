import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { heroRedDots } from '../../hero/redDots.ts';

takePush(1000306, 'AtlasService');
heroRedDots.story = ({ heroId }) => getInstance('AtlasService').getStoryRed(heroId);
