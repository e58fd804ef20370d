// Whether the signed-in user counts as active: one record for the whole process.
class Variables {
  #lastActive = 0;
  #isActive = true;

  /** When the user became idle, in Unix seconds; 0 while they are active. */
  get lastActive() {
    return this.#lastActive;
  }

  set lastActive(time: number) {
    this.#lastActive = time;
    this.#isActive = time === 0;
  }

  get isActive() {
    return this.#isActive;
  }

  userHasActivity() {
    this.lastActive = 0;
  }
}

export default new Variables();
