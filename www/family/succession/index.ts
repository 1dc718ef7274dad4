import './temple-screen'
