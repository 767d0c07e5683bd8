export * from './Dispatcher';
export { Container } from './display/Container';
export { DisplayObject } from './display/DisplayObject';
export { Group } from './display/Group';
export type { Anchors, Point } from './display/geometry';
export { Stage, type TouchOwner } from './display/Stage';
export { closest, TouchInput, type TouchType } from './display/TouchInput';
