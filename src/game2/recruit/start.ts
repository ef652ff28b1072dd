/*
 * Ties login push 31022 to RecruitGradeService when this module is loaded.
 */
import { takePush } from '../../login/loginPushes.ts';

takePush(31022, 'RecruitGradeService');
