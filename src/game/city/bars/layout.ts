import type { Scenes } from '../../../../generated/scenes/fields.ts';
import type { BaseView } from '../../../ui/views/BaseView.ts';

/** The nodes of both bars. */
export type Bars = BaseView & Scenes['NavigationBar/NavigationBar'];
