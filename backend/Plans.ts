import type { Clock } from "./Clock";

export interface Step {
  /** Milliseconds until it happens by itself. */
  wait: number;
  run(): void;
}

interface Life<Subject> {
  isOver(subject: Subject): boolean;
  /** Nothing while it waits for something else. */
  nextStep(subject: Subject): Step | undefined;
  onEnd(subject: Subject): void;
}

/** Has things of one kind, such as orders, go on by themselves until they are over. */
export class Plans<Subject> {
  #planned = new Map<Subject, { goOn(): void; drop(): void }>();

  constructor(
    private clock: Clock,
    private life: Life<Subject>,
  ) {}

  has = (subject: Subject) => this.#planned.has(subject);

  /** All that are going on. */
  subjects = () => [...this.#planned.keys()];

  /** Finds out what comes next, also after somebody has changed it. */
  plan = (subject: Subject) => {
    this.#planned.get(subject)?.drop();
    this.#planned.delete(subject);
    if (this.life.isOver(subject)) return this.life.onEnd(subject);
    const step = this.life.nextStep(subject);
    if (!step) return;
    const goOn = () => {
      // Cancelled meanwhile.
      if (!this.life.isOver(subject)) step.run();
      this.plan(subject);
    };
    this.#planned.set(subject, { goOn, drop: this.clock.after(step.wait, goOn) });
  };

  /** Takes the next step now. */
  hurry = (subject: Subject) => this.#planned.get(subject)?.goOn();
}
