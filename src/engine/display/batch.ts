import {
  type Batch,
  type BatchableElement,
  type Batcher,
  BatcherPipe,
  type Container,
  colorBitGl,
  compileHighShaderGlProgram,
  type Effect,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionSet,
  roundPixelsBitGl,
  Shader,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js';
import { MaskAtlas } from './MaskAtlas';
import { GREY, MASK_SIZE, type Mask } from './mask';

/** How many masks one run of batches can use. Each takes three vectors of the shader, and every phone has that many. */
const MASKS = 30;

/**
 * A number at each vertex says how it is drawn: 1 for whole pixels, plus 2 for grey, plus 4 times the number of its
 * mask.
 */
const lookBit = {
  name: 'look-bit',
  vertex: {
    header: `
      uniform vec4 uMasks[${(MASKS + 1) * 3}];
      out highp vec4 vMask;
      out float vGrey;
    `,
    main: `
      float look = aTextureIdAndRound.x;
      float number = floor(look / 4.);
      int m = int(number) * 3;
      vec2 inMask = vec2(dot(uMasks[m].xyz, vec3(position, 1.)), dot(uMasks[m + 1].xyz, vec3(position, 1.)));
      vMask = vec4(inMask, uMasks[m + 2].xy + inMask * uMasks[m + 2].zw);
      look -= number * 4.;
      vGrey = step(1.5, look);
    `,
    end: `
      if (aTextureIdAndRound.x != 1. && mod(look, 2.) == 1.)
        gl_Position.xy = roundPixels(gl_Position.xy, uResolution);
    `,
  },
  fragment: {
    header: `
      in highp vec4 vMask;
      in float vGrey;
      uniform sampler2D uMaskAtlas;
    `,
    end: `
      finalColor.rgb = mix(finalColor.rgb, vec3(dot(finalColor.rgb, vec3(0.3, 0.6, 0.))), vGrey);
      highp vec2 inside = step(abs(vMask.xy - 0.5), vec2(0.5));
      finalColor *= inside.x * inside.y;
      if (vMask.z > 0.) finalColor *= texture(uMaskAtlas, vMask.zw).a;
    `,
  },
};

/** An instruction that loads these masks for the batches after it. */
class MaskPage {
  readonly renderPipeId = 'batch';
  readonly action = 'masks';
  readonly canBundle = false;
  readonly masks: Mask[] = [];

  constructor(readonly id: number) {}
}

/** Private members of the renderer's class. */
interface Inside {
  _activeBatch: Batcher & { maxTextures: number; shader: Shader };
}

/**
 * Gathers what is drawn into as few draw calls as possible. Unlike the renderer's own pipe, it draws greys and masks
 * in the same calls. Filters would draw each object several times.
 */
export class BatchPipe extends BatcherPipe {
  private readonly masks = new Float32Array((MASKS + 1) * MASK_SIZE);
  private readonly atlas = new MaskAtlas(this.renderer as WebGLRenderer);
  private drawing: { shader: Shader; uniforms: UniformGroup; textures: number } | undefined;

  private page: MaskPage | null = null;
  private pages = 0;
  private mask: Mask | null = null;
  private grey = false;
  private look = 0;
  private readonly opened: { mask: Mask | null; grey: boolean; drawn: boolean }[] = [];

  override buildStart(instructions: InstructionSet): void {
    super.buildStart(instructions);
    this.drawing ??= this.prepare();
    const batcher = (this as unknown as Inside)._activeBatch;
    batcher.maxTextures = this.drawing.textures;
    batcher.shader = this.drawing.shader;
    this.page = null;
    this.mask = null;
    this.grey = false;
    this.look = 0;
    this.opened.length = 0;
  }

  override buildEnd(instructions: InstructionSet): void {
    super.buildEnd(instructions);
    // Instructions left over from the last frame would keep closed windows in memory.
    instructions.instructions.length = instructions.instructionSize;
  }

  override addToBatch(element: BatchableElement, instructions: InstructionSet): void {
    const drawn = element as unknown as { roundPixels: number };
    drawn.roundPixels = (drawn.roundPixels & 1) | this.look;
    super.addToBatch(element, instructions);
  }

  /** Draws everything up to `pop` with the effect. */
  push(effect: Effect, container: Container, instructions: InstructionSet): void {
    const mask = effect === GREY ? null : (effect as Mask);
    const drawn = !!mask?.view.maskDrawn;
    this.opened.push({ mask: this.mask, grey: this.grey, drawn });
    if (!mask) this.grey = true;
    else if (drawn) this.stencil.push(mask, container, instructions);
    else {
      mask.outer = this.mask;
      this.mask = mask;
    }
    this.chooseLook(instructions);
  }

  pop(effect: Effect, container: Container, instructions: InstructionSet): void {
    const before = this.opened.pop();
    if (!before) return;
    if (before.drawn) this.stencil.pop(effect, container, instructions);
    this.mask = before.mask;
    this.grey = before.grey;
    this.chooseLook(instructions);
  }

  override execute(instruction: Batch | MaskPage): void {
    if (!(instruction instanceof MaskPage)) {
      super.execute(instruction);
      return;
    }
    if (!this.drawing) return;
    const { shader, texture } = this.renderer as WebGLRenderer;
    instruction.masks.forEach((mask, i) => {
      mask.write(this.masks, (i + 1) * MASK_SIZE, this.atlas);
    });
    this.drawing.uniforms.update();
    shader.bind(this.drawing.shader, true);
    shader.updateUniformGroup(this.drawing.uniforms);
    texture.bind(this.atlas.source, this.drawing.textures);
  }

  private prepare() {
    // The last texture slot is for the masks. After a lost context only 16 textures are bound anew.
    const textures = Math.min(16, this.renderer.limits.maxBatchableTextures) - 1;
    // Number 0 stands for no mask: every point maps to the middle of it, so everything shows.
    this.masks[2] = 0.5;
    this.masks[6] = 0.5;
    const uniforms = new UniformGroup(
      {
        uMasks: { value: this.masks, type: 'vec4<f32>', size: this.masks.length / 4 },
        uMaskAtlas: { value: textures, type: 'i32' },
      },
      { isStatic: true },
    );
    const glProgram = compileHighShaderGlProgram({
      name: 'batch',
      bits: [colorBitGl, generateTextureBatchBitGl(textures), roundPixelsBitGl, lookBit],
    });
    const batchSamplers = getBatchSamplersUniformGroup(textures);
    return { textures, uniforms, shader: new Shader({ glProgram, resources: { batchSamplers, uniforms } }) };
  }

  private get stencil() {
    return (this.renderer as WebGLRenderer).renderPipes.stencilMask as unknown as {
      push(mask: Effect, container: Container, instructions: InstructionSet): void;
      pop(mask: Effect, container: Container, instructions: InstructionSet): void;
    };
  }

  private chooseLook(instructions: InstructionSet): void {
    this.look = (this.grey ? 2 : 0) | (this.numberOf(this.mask, instructions) << 2);
  }

  private numberOf(mask: Mask | null, instructions: InstructionSet): number {
    if (!mask) return 0;
    if (mask.page === this.page?.id) return mask.slot;
    if (!this.page || this.page.masks.length === MASKS) {
      this.break(instructions);
      this.page = new MaskPage(++this.pages);
      instructions.add(this.page);
    }
    mask.page = this.page.id;
    mask.slot = this.page.masks.push(mask);
    return mask.slot;
  }
}

extensions.remove(BatcherPipe);
extensions.add({ type: ExtensionType.WebGLPipes, name: 'batch', ref: BatchPipe });
