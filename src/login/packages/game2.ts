/** The second package: its scenes, its areas and what starts it. */
import { addScenes, type SceneSpec } from '../../engine/scene.ts';
import '../second/Game2Main.ts';
import './game2Areas.ts';

const scenes = import.meta.glob<Record<string, SceneSpec>>('../../../generated/scenes/game2.json', {
  import: 'default',
  eager: true,
});
for (const specs of Object.values(scenes)) addScenes(specs);
