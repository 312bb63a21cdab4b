export type Question<Choice extends string = string> = {
  title: string;
  message: string;
  /** Three at most. */
  choices: readonly Choice[];
  /** iOS sets this one off. */
  preferred?: Choice;
};

export type SystemAlert = {
  /** Resolves with the choice; with none when the alert was dismissed, which only Android allows. */
  ask<Choice extends string>(question: Question<Choice>): Promise<Choice | undefined>;
};
