const freePoints: Point[] = [];

export class Point {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  static create(x = 0, y = 0): Point {
    return (freePoints.pop() ?? new Point()).set(x, y);
  }

  set(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  add(p: { x: number; y: number }): this {
    return this.set(this.x + p.x, this.y + p.y);
  }

  sub(p: { x: number; y: number }): this {
    return this.set(this.x - p.x, this.y - p.y);
  }

  mul(k: number): this {
    return this.set(this.x * k, this.y * k);
  }

  dot(p: { x: number; y: number }): number {
    return this.x * p.x + this.y * p.y;
  }

  copyFrom(p: { x: number; y: number }): this {
    return this.set(p.x, p.y);
  }

  clone(): Point {
    return new Point(this.x, this.y);
  }

  /** Gives the point back for the next `create`. */
  recover(): void {
    if (!freePoints.includes(this)) freePoints.push(this);
  }
}

export class Rectangle {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  set(x: number, y: number, width: number, height: number): this {
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    return this;
  }

  copyFrom(r: { x: number; y: number; width: number; height: number }): this {
    return this.set(r.x, r.y, r.width, r.height);
  }

  clone(): Rectangle {
    return new Rectangle(this.x, this.y, this.width, this.height);
  }

  contains(x: number, y: number): boolean {
    return x >= this.x && y >= this.y && x < this.right && y < this.bottom;
  }
}

/** x' = a x + c y + tx; y' = b x + d y + ty */
export class Matrix {
  constructor(
    public a = 1,
    public b = 0,
    public c = 0,
    public d = 1,
    public tx = 0,
    public ty = 0,
  ) {}

  set(a: number, b: number, c: number, d: number, tx: number, ty: number): this {
    this.a = a;
    this.b = b;
    this.c = c;
    this.d = d;
    this.tx = tx;
    this.ty = ty;
    return this;
  }

  copyFrom(m: { a: number; b: number; c: number; d: number; tx: number; ty: number }): this {
    return this.set(m.a, m.b, m.c, m.d, m.tx, m.ty);
  }

  clone(): Matrix {
    return new Matrix(this.a, this.b, this.c, this.d, this.tx, this.ty);
  }

  /** Moves a point in place. */
  transformPoint(p: Point): Point {
    return p.set(this.a * p.x + this.c * p.y + this.tx, this.b * p.x + this.d * p.y + this.ty);
  }
}
