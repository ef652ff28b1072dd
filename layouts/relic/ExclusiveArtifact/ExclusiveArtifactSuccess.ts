/*
 * Announces a finished enhancement: the step taken, the attributes that changed and the effect it
 * unlocked.
 */
import { inset, list, popup } from '../../kit/index.ts';
import { artifactStep, effectPlate } from '../../shared/relics.ts';

/**
 * The list's height of 148 is room for four cells of 37, the height that the cell gives itself.
 */
export default popup({ title: '强化成功', w: 640, paper: 'x_paper' }, [
  artifactStep('x_stepBox'),
  inset(list('x_list', { cell: 'ExclusiveArtifact/ExclusiveArtifactBuildBasicList', centerX: 0, w: 350, h: 148 })),
  effectPlate('解锁技能效果', 116),
]);
