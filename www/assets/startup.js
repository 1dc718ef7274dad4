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
      var tag = /** @type {Element} */ (event.target).tagName
      if ('message' in event || tag === 'SCRIPT') fail('script', event.message)
    },
    true
  )
  window.addEventListener('unhandledrejection', function () {
    fail('promise')
  })
})()
