/*
 * Makes TextInput usable in scenes, both for the type checker and at run time.
 */
import { registerWidget } from '../../../engine/scene.ts';
import { TextInput } from '../../../engine/TextInput.ts';

declare module '../../../engine/scene.ts' {
  interface Widgets {
    TextInput: TextInput;
  }
}
registerWidget('TextInput', TextInput);
