// Says why the game does not start, for as long as its splash is there. It stands alone and in the oldest JavaScript,
// because it must work when nothing else has arrived. Only scripts count: the game plays without a picture or a sound.
;(function () {
  /** @param {string} why @param {unknown} [detail] */
  function fail(why, detail) {
    var splash = document.getElementById('mzcz-boot-splash')
    if (!splash || splash.getAttribute('data-failed')) return
    splash.setAttribute('data-failed', why)
    var small = splash.getElementsByTagName('small')[0]
    if (small) small.textContent = String(detail || '').slice(0, 80)
  }
  window.addEventListener(
    'error',
    function (event) {
      // a script that broke has a message, one that never came has only its tag; so has a picture
      var lost = /** @type {HTMLLinkElement} */ (event.target)
      if ('message' in event || lost.tagName === 'SCRIPT') fail('script', event.message)
      // without its looks nobody can read the page: a stylesheet is asked for until the line is back, ever more rarely
      if (lost.rel !== 'stylesheet') return
      var wait = 2 * Number(lost.getAttribute('data-waited') || 500)
      lost.setAttribute('data-waited', String(wait))
      setTimeout(function () {
        lost.replaceWith(lost.cloneNode())
      }, wait)
    },
    true
  )
  // so is the one that the game brings along: the start does not fail for it
  window.addEventListener('vite:preloadError', function (event) {
    if (/preload CSS/.test(/** @type {any} */ (event).payload)) event.preventDefault()
  })
  window.addEventListener('unhandledrejection', function () {
    fail('promise')
  })
})()
