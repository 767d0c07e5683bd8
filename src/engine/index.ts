/** The 2D engine layer, as far as the game uses it: see docs/engine.md. */

export { App } from './App';
export { FrameClip } from './clips/FrameClip';
export { Skeleton } from './clips/Skeleton';
export { advanceSkeletons, SkeletonClip } from './clips/SkeletonClip';
export * from './Dispatcher';
export { answerFinger, isPage } from './display/answer';
export { Container } from './display/Container';
export { DisplayObject } from './display/DisplayObject';
export { awaitedPictures, missingPictures } from './display/drawable';
export { Group } from './display/Group';
export type { Anchors, Point } from './display/geometry';
export { Picture, type Slice } from './display/Picture';
export { Rect } from './display/Rect';
export { Shape } from './display/Shape';
export { DOUBLE_TAP, Stage, type TouchOwner } from './display/Stage';
export { closest, TouchInput, type TouchType } from './display/TouchInput';
export { type Network, Refused } from './resources/download';
export * from './resources/formats';
export { type Loaded, ResourceEvent, Resources, resources } from './resources/resources';
export { BitmapFont, type Glyph, Sheet } from './resources/Sheet';
export { Sound, SoundChannel } from './sound/sound';
export { BitmapLabel } from './text/BitmapLabel';
export { type Color, toColor } from './text/color';
export { Label, LinkEvent } from './text/Label';
export { escapeMarkup, parseMarkup, type TextRun } from './text/markup';
export { TextInput } from './text/TextInput';
export type { TextAlign, TextValign, TextValue } from './text/text';
export { texts, type Words } from './text/texts';
export { after, type Callback, cancel, clock, offFrame, onFrame, Timer } from './time/clock';
export { type Ease, ease } from './time/ease';
export { pauseTweens, resumeTweens, stopTweens, Tween, tween } from './time/tween';
export { Button, type ButtonState, type LabelStyle, restTapped } from './ui/Button';
export { Collection } from './ui/Collection';
export { Component } from './ui/Component';
export { List, type ListCell } from './ui/List';
export { finishLayout } from './ui/layouts';
export type { ListLayout } from './ui/listLayout';
export * from './ui/parts';
export { Scroller, scrollToEnd } from './ui/Scroller';
export { Slider } from './ui/Slider';
export {
  make,
  type Part,
  type PartList,
  type Parts,
  type Skin,
  skin,
} from './ui/skin';
export { Toggle } from './ui/Toggle';
