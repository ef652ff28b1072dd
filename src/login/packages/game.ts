/** The game's own package: its scenes, its areas, and the shared modules that only they need. */
import { addScenes, type SceneSpec } from '../../engine/scene.ts';
import './frame.ts';
import './gameAreas.ts';

const scenes = import.meta.glob<Record<string, SceneSpec>>('../../../generated/scenes/game.json', {
  import: 'default',
  eager: true,
});
for (const specs of Object.values(scenes)) addScenes(specs);
