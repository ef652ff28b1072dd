/** The second package: its scenes, its areas and what starts it. */
import { addScenes, type SceneSpec } from '../../engine/scene.ts';
import '../second/Game2Main.ts';
import '../../../generated/areas/game2.ts';

const scenes = import.meta.glob<Record<string, SceneSpec>>('../../../generated/scenes/game2.json', {
  import: 'default',
  eager: true,
});
for (const specs of Object.values(scenes)) addScenes(specs);
